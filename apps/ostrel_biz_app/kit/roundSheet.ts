/** For the `BottomSheet` of a home card: its corners are rounder than those of other sheets. */
export const roundSheet = {borderTopLeftRadius: 20, borderTopRightRadius: 20};
