/** An operation as the generator writes it: as text, which is parsed only when it is first sent. */
export interface Operation<Data, Variables> {
  readonly text: string;
  readonly fragments?: readonly string[];
  /** Never set. Carries the types of the answer and the variables for the compiler. */
  readonly types?: { data: Data; variables: Variables };
}

/** Whether the operation is a mutation. */
export const isChange = ({ text }: Operation<unknown, unknown>): boolean => text.startsWith('mutation');
