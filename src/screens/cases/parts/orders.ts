/** In which order the cases with a label stand; the academy knows them by these numbers. */
export const ORDERS = [
  { id: 1, label: '最新' },
  { id: 2, label: '最热' },
];
