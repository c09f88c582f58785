import type {Id} from '@library/core/id';
import {call, callForBody, surely} from '@library/shared/http';
import {API} from '../../api';
import {COVER_SUCCESS, SELF_OWNED_OPPORTUNITY} from '../../tracks/vocabulary';

export type Conversion = {
  clueId: Id;
  /** Into the user's own opportunity of that company. */
  merge: boolean;
  /** One that nobody has is claimed. */
  request: boolean;
};
export type Converted = {code?: unknown; data?: object | null; message?: string};

/**
 * Makes a clue the user's opportunity. Sent again after a lost answer it would be refused: then the clue tells, unless
 * it was his before.
 */
export async function convertClue(conversion: Conversion, wasOwn = false): Promise<Converted> {
  const convert = surely(
    (): Promise<Converted> => callForBody(API.coverClueToOpportunity, conversion),
    async () => {
      if (wasOwn) return false;
      const clue = await call(API.getClueDetail, {clueId: conversion.clueId});
      return clue?.clueBelongingStatus === SELF_OWNED_OPPORTUNITY;
    },
  );
  return (await convert()) ?? {code: COVER_SUCCESS};
}
