import type { ShownJourney } from './shown-journey';

/** What some planners call the two ends. The names that the passenger has chosen replace these words. */
const [START, END] = ['Origin', 'Destination'];

export function manageDepartureAndArrival<J extends ShownJourney>(journey: J, departure: string, arrival: string): J {
  const { from, to } = journey;
  const isStartNameless = from.label === START;
  const isEndNameless = to.name === END;
  const sections = journey.sections.map((section, index, all) => ({
    ...section,
    from: isStartNameless && index === 0 ? { ...section.from, name: departure } : section.from,
    to: isEndNameless && index === all.length - 1 ? { ...section.to, name: arrival } : section.to,
  }));
  return {
    ...journey,
    from: isStartNameless ? { ...from, label: departure } : from,
    to: isEndNameless ? { ...to, label: arrival } : to,
    sections,
  };
}
