/** French names of the roles, which the pages pass on and compare. */
export enum CommunityRoleLabel {
  ADMIN = 'Admin communauté',
  CO_ADMIN = 'Co-admin communauté',
  MEMBER = 'Membre communauté',
}
