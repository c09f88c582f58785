import type {ToolkitClue} from '../../../apps/marketing_tools/customers/types';
import type {VisitorTrack} from '../../../apps/marketing_tools/tracks/types';
import {type Call, Mistake, Refusal} from '../../backend';
import type {World} from '../../world';
import {belongingFor, type Clue, cluesIn, cluesSeenBy, placeNamesOf} from '../../world/clues';
import {type Track, visitorTracksIn} from '../../world/clues/tracks';

export const noRight = () => new Refusal(-101, '权限校验失败');

/**
 * The clue with this id, refused unless the caller follows it or the visitor has opened something of the caller's. An
 * opportunity's id stands for its default clue.
 */
export function visibleClue({world, person}: Call, clueId: unknown): Clue {
  if (!clueId) throw new Mistake('No clue is named');
  const seen = cluesSeenBy(world, person);
  const found =
    seen.find(clue => String(clue.clueId) === String(clueId)) ??
    seen.find(clue => clue.isDefault && String(clue.opportunityId) === String(clueId));
  if (!found) throw noRight();
  return found;
}

export const visitsOf = (world: World, clueIds: readonly number[]) =>
  visitorTracksIn(world).filter(({clueId}) => clueIds.includes(clueId));

/** A clue's fields as the caller may see them. */
export function showClue({world, person}: Call, clue: Clue): ToolkitClue {
  const {owner: _owner, opportunityId, ...fields} = clue;
  const visits = visitsOf(world, [clue.clueId]);
  return {
    ...fields,
    ...placeNamesOf(clue),
    clueBelongingStatus: belongingFor(clue, person).clueBelongingStatus,
    clueStatus: opportunityId === undefined ? 1 : 2,
    latestTime: visits[0]?.time ?? clue.createTime,
    visitCount: visits.length,
    tags: [...new Set(visits.map(({actionLabel}) => actionLabel))].slice(0, 3),
  };
}

/** Tracks of visitors, each with the clue's data that the caller may see. */
export function showTracks({world, person}: Call, tracks: readonly Track[]) {
  const clues = new Map(cluesIn(world).map(clue => [clue.clueId, clue]));
  return tracks.flatMap((track): VisitorTrack | [] => {
    const clue = clues.get(track.clueId);
    if (!clue) return [];
    const {employeeId: _employeeId, objectLabel: _label, actionType: _type, time, ...told} = track;
    const {clueName, clueAvatar, clueChannelType, clueContactInfos} = clue;
    const {companyName, provinceId, firstIndustryId} = clue;
    return {
      ...told,
      ...belongingFor(clue, person),
      latestTime: time,
      clueNoteName: clue.customerName,
      clueChannelName: clueName,
      clueName,
      clueChannelAvatar: clueAvatar,
      clueChannelType,
      clueContactInfos,
      companyName,
      provinceId,
      firstIndustryId,
    };
  });
}
