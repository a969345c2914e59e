/** The new description of the activity whose form is open. */
export const DESC_CONTENT_CHANGED = 'descContentChanged';
/** The operators that were chosen for it. */
export const AREA_SELECTED_LIST = 'area_selected_list';
export const CREATE_ACTIVITY_SUCCEED = 'create_activity_succeed';
/** An activity was ended because its form was thrown away while it was being sent. */
export const ACTIVITY_DROPPED = 'activity_dropped';
