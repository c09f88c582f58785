import {createContext, useContext} from 'react';

/** The record type of the page's form. Some fields choose their options by it. */
export const OpportunityCreateContext = createContext({recordType: ''});

export const useFormRecordType = () => useContext(OpportunityCreateContext).recordType;
