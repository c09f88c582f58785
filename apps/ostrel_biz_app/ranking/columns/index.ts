export {cellStyles, FollowedTag, heightOf, RenderMap, type RowHeights} from './cells';
export {colOptions, type RankingColumn} from './colOptions';
export * from './sets';
