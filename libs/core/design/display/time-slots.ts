import { toLocalTime } from '@core/foundation/language/local-time';

export interface TimeSlot {
  id: number;
  text: string;
  /** First hour and end hour, such as "8-10". An end of "00" means midnight. */
  back: string;
  isClickable: boolean;
  active: boolean;
  trips: unknown[];
}

const slot = (id: number, text: string, back: string): TimeSlot => ({
  id,
  text,
  back,
  isClickable: true,
  active: false,
  trips: [],
});

/** The two-hour slots of a day. All screens share these records: copy a slot before you mark it as active. */
export const TIME_SLOTS: TimeSlot[] = [
  slot(1, '00h / 2h', '0-2'),
  slot(2, '2h / 4h', '2-4'),
  slot(3, '4h / 6h', '4-6'),
  slot(4, '6h / 8h', '6-8'),
  slot(5, '8h / 10h', '8-10'),
  slot(6, '10h / 12h', '10-12'),
  slot(7, '12h / 14h', '12-14'),
  slot(8, '14h / 16h', '14-16'),
  slot(9, '16h / 18h', '16-18'),
  slot(10, '18h / 20h', '18-20'),
  slot(11, '20h / 22h', '20-22'),
  slot(12, '22h / 00h', '22-00'),
];

interface Planned {
  baseDateTime: string | null;
}

interface Passage {
  stopDateTime: { arrival: Planned; departure?: Planned };
}

export interface SlottedPassage<T> {
  interval: TimeSlot;
  element: T;
}

/**
 * Pairs each passage with the slot of its arrival. At the first stop of a line, where no vehicle arrives, the departure counts.
 */
export function findTimeSlots<T extends Passage>(passages: T[]): SlottedPassage<T>[] {
  return passages.flatMap((element) => {
    const { arrival, departure } = element.stopDateTime;
    const planned = arrival.baseDateTime ?? departure?.baseDateTime;
    return planned ? [{ interval: TIME_SLOTS[Math.floor(toLocalTime(planned).hour / 2)], element }] : [];
  });
}
