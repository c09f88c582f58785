import {createContext, useContext} from 'react';

/** The record type of the form on this page: by it some fields choose what they offer. */
export const OpportunityCreateContext = createContext({recordType: ''});

export const useFormRecordType = () => useContext(OpportunityCreateContext).recordType;
