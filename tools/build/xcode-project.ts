/** Makes an id for an entry of the Xcode project. Ids can be any hexadecimal numbers that don't occur elsewhere in it. */
const part = (count: number): string => `F10E${String(count).padStart(20, '0')}`;
const [privacy = '', texts = '', french = '', english = '', packedPrivacy = '', packedTexts = ''] = [1, 2, 3, 4, 5, 6].map(part);

const strings = (id: string, language: string): string =>
  `\t\t${id} = {isa = PBXFileReference; lastKnownFileType = text.plist.strings; name = ${language}; path = ${language}.lproj/InfoPlist.strings; sourceTree = "<group>"; };\n`;

/** Lines to insert, and the text before which they are inserted. */
const entries: [place: string, lines: string][] = [
  [
    '/* End PBXBuildFile section */',
    `\t\t${packedPrivacy} = {isa = PBXBuildFile; fileRef = ${privacy}; };\n\t\t${packedTexts} = {isa = PBXBuildFile; fileRef = ${texts}; };\n`,
  ],
  [
    '/* End PBXFileReference section */',
    `\t\t${privacy} = {isa = PBXFileReference; lastKnownFileType = text.xml; path = PrivacyInfo.xcprivacy; sourceTree = "<group>"; };\n` +
      strings(french, 'fr') +
      strings(english, 'en'),
  ],
  [
    '/* End PBXVariantGroup section */',
    `\t\t${texts} = {isa = PBXVariantGroup; children = (${french}, ${english}, ); name = InfoPlist.strings; sourceTree = "<group>"; };\n`,
  ],
  ['504EC3131FED79650016851F /* Info.plist */,', `${privacy},\n\t\t\t\t${texts},\n\t\t\t\t`],
  ['2FAD9763203C412B000D30F8 /* config.xml in Resources */,', `${packedPrivacy},\n\t\t\t\t${packedTexts},\n\t\t\t\t`],
  ['en,\n\t\t\t\tBase,', 'fr,\n\t\t\t\t'],
];

/** Adds the privacy manifest and the translated permission texts to the Xcode project, which only packs listed files. */
export function listResources(project: string): string {
  if (project.includes(privacy)) return project;
  return entries.reduce((text, [place, lines]) => {
    if (!text.includes(place)) throw new Error(`Xcode's project has no "${place}": xcode-project.ts needs its new place`);
    return text.replace(place, () => lines + place);
  }, project);
}
