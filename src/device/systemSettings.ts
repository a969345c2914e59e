import { ask } from './ask';
import { type Ability, type Answer, standIns } from './standIns';

/** Stands for a page of the system's settings, on which the user can allow something after all. */
export async function openStandInSettings<A extends Ability>(
  subject: string,
  ability: A,
  allowed: Answer<A>,
): Promise<void> {
  const choice = await ask({
    title: '系统设置',
    message: subject,
    choices: ['允许'],
    cancel: '返回应用',
    isOtherApp: true,
  });
  if (choice === 0) standIns.always(ability, allowed);
}
