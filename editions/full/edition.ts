export const edition = { name: 'full' };
