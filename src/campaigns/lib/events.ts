/** The new description of the activity whose form is open. */
export const DESC_CONTENT_CHANGED = 'descContentChanged';
/** The operators that were chosen for it. */
export const AREA_SELECTED_LIST = 'area_selected_list';
export const CREATE_ACTIVITY_SUCCEED = 'create_activity_succeed';
