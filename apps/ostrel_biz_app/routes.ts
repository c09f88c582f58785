declare global {
  interface AppRoutes {
    ostrel_biz_app: {OstrelSearch: {searchText?: string}};
  }
}
export {};
