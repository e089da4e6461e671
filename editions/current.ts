export * from './ostrel/edition';
