interface Section {
  from?: { id: string } | null;
  to?: { id: string } | null;
  stopDateTimes?: { stopPoint: { id: string } }[] | null;
}

/** Removes from each section the stops where the passenger gets on and off: only those between remain. Returns copies. */
export const trimSectionStops = <T extends Section>(sections: T[]): T[] =>
  sections.map((section) => {
    const { from, to, stopDateTimes: stops } = section;
    if (!stops?.length || !from || !to) return section;
    const first = stops[0].stopPoint.id === from.id ? 1 : 0;
    const end = stops.length - (stops[stops.length - 1].stopPoint.id === to.id ? 1 : 0);
    return { ...section, stopDateTimes: stops.slice(first, end) };
  });
