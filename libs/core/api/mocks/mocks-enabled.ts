/** True lets a developer work without parts of the backend; `graphql-mock-layer.ts` lists them. */
export const MOCKS_ENABLED = false;
