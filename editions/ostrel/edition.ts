export const edition = { name: 'ostrel' };
