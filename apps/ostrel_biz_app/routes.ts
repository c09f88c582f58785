/** The app's pages, with their parameters. */
export type BizRoutes = {OstrelSearch: {searchText?: string}};

declare global {
  interface AppRoutes {
    ostrel_biz_app: BizRoutes;
  }
}
