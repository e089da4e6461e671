/** Per realm, the apps that may ask it for tokens, with their secrets; a public app has an empty one. */
export const REALMS: Record<string, Record<string, string>> = {
  quenvo: {
    'app-ostrel': 'a8e1c6d4-5b0f-4c5e-9b51-0d3f6a2e7c90',
    'app-full': '3f6b7f0e-2a4d-4e7c-8a16-c59d1e0b4a72',
  },
  mcm: { 'cmm-pub': '' },
};
