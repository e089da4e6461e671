/** Profile picture of the seeded accounts. */
export const PORTRAIT = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="600" height="600"><path fill="#BFD9F0" d="M0 0H200V200H0Z"/>
<path fill="#2A1D1A" d="M54 96a46 50 0 0 1 92 0c0 20-2 34 4 48H50c6-14 4-28 4-48Z"/><path fill="#8D5A3B" d="M86 128H114V172H86Z"/>
<path fill="#0B7347" d="M28 200c4-30 28-44 58-46a14 12 0 0 0 28 0c30 2 54 16 58 46Z"/><ellipse cx="100" cy="100" rx="33" ry="40" fill="#A56E4A"/>
<path fill="#2A1D1A" d="M66 92c2-30 66-30 68 0-14-2-28-8-38-18-6 10-16 16-30 18Z"/><g fill="#14203A"><circle cx="87" cy="102" r="4"/><circle cx="113" cy="102" r="4"/></g>
<path fill="none" stroke="#14203A" stroke-width="3" stroke-linecap="round" d="M89 120q11 8 22 0"/></svg>`;
