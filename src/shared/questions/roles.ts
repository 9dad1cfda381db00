/** What somebody is where questions and cases are discussed; the academy sends it as `user_type`. */
export const QaRole = { assistant: 1, auditor: 2, professor: 4 } as const;
