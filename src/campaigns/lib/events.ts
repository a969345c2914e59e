/** The new description of the activity whose form is open. */
export const DESC_CONTENT_CHANGED = 'descContentChanged';
/** The operators that were chosen for it. */
export const AREA_SELECTED_LIST = 'area_selected_list';
export const CREATE_ACTIVITY_SUCCEED = 'create_activity_succeed';
/** What was sent of an activity has been ended, as its form was thrown away meanwhile. */
export const ACTIVITY_DROPPED = 'activity_dropped';
