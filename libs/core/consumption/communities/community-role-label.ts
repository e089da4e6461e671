/** What roles are called in French; the pages hand them on and compare them so. */
export enum CommunityRoleLabel {
  ADMIN = 'Admin communauté',
  CO_ADMIN = 'Co-admin communauté',
  MEMBER = 'Membre communauté',
}
