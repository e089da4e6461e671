/** True lets a developer work without parts of the backend: graphql-mock-layer.ts says which. */
export const MOCKS_ENABLED = false;
