/** The sheets of the consumption analysis have a lower top bar than others. */
export const sheetLook = {radius: 12, header: {style: {height: 44}}};
