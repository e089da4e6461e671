/** What the generator writes for each operation: its text, which nobody reads before it is sent. */
export interface Operation<Data, Variables> {
  readonly text: string;
  readonly fragments?: readonly string[];
  /** Never there: it tells the compiler what goes out and what comes back. */
  readonly types?: { data: Data; variables: Variables };
}

/** Whether it changes something, or only asks. */
export const isChange = ({ text }: Operation<unknown, unknown>): boolean => text.startsWith('mutation');
