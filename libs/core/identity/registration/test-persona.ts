/** Data that a tap puts into the registration form, in builds for development only. */
export const TEST_PERSONA = {
  firstName: 'Zoé',
  lastName: 'Essai',
  birthdate: '14/07/1998',
  email: 'zoe.essai@example.org',
  password: 'Trajet-27',
  passwordConfirm: 'Trajet-27',
};
