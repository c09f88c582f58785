/** The background of sums on a white card. */
export const lightBox = {borderRadius: 6, backgroundColor: '#FAFAFA'} as const;
