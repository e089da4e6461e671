/*
 * Builds the ticket shelves of the networks that price by journey. The same two seeds feed both
 * the standalone products made by `aProduct` and the shelves, so a changed price reaches both.
 */
import type { ShelfSeed } from './ostrel.seed.ts';
import { aProduct, type ProductSeed } from './product.ts';

/**
 * With `isByWay`, 160 cents is the price of the shortest journey.
 */
const SINGLE: ProductSeed = {
  id: 'single',
  name: ['Ticket 1 trajet', 'Single ticket'],
  price: 160,
  picture: 'single',
  isByWay: true,
};
const FUNICULAR: ProductSeed = {
  id: 'funicular',
  name: ['Ticket funiculaire', 'Funicular ticket'],
  price: 110,
  picture: 'funicular',
  position: 1,
};

/** Tickets of the networks that price by journey: one for trams and buses, another one for the funicular. */
export const SINGLE_TICKET = aProduct(SINGLE);
export const FUNICULAR_TICKET = aProduct(FUNICULAR);

export const NEIGHBOURS_SHELF: ShelfSeed = {
  id: 'tickets',
  name: ['Tickets', 'Tickets'],
  description: ['Un trajet, correspondances comprises.', 'One trip, changes included.'],
  products: [SINGLE, FUNICULAR],
};

/**
 * The spread keeps id, name and description, while `products` replaces the list instead of
 * extending it, so the funicular is absent here. The return ticket gets two trips of the default
 * hour each.
 */
export const AUBRANE_SHELF: ShelfSeed = {
  ...NEIGHBOURS_SHELF,
  products: [
    SINGLE,
    {
      id: 'return',
      name: ['Ticket aller-retour', 'Return ticket'],
      price: 290,
      picture: 'return',
      position: 1,
      isByWay: true,
      rides: { trips: 2 },
    },
    {
      id: 'car-pool',
      name: ['Place en covoiturage', 'Seat in a shared car'],
      price: 120,
      description: ['Avec Covoit, aux heures où le bus dort.', 'With Covoit, while the bus sleeps.'],
      picture: 'car-pool',
      position: 2,
      isByWay: true,
      customFields: { type: 'external' },
      rides: { by: { service: 'aubrane:covoit', operator: 'CB2D_WORDLINE' } },
    },
  ],
};
