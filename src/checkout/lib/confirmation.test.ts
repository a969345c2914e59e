/*
 * Tests the confirmation's state against a simulated platform, mainly what happens when answers
 * arrive late, fail or meet choices made elsewhere. Each test calls start, which sets up the
 * platform, fills the shared store and creates a confirmation. The tests then read the total from
 * the confirmation's state and the remembered choices from the store. holdAnswer delays one answer
 * so that a later action can overtake it.
 */
import type { PreOrderCommonData } from '@/domain/checkout/handOver';
import { changeCoupon, changePoints } from '@/domain/checkout/request';
import { store } from '@/kernel/store';
import { startPlatform } from '../../../tests/support/startPlatform';
import { createConfirmation } from './confirmation';

const redirectParams = {
  operatorId: 1001,
  orderSource: 'cart.default',
  orderLineList: [{ skuId: 100204, quantity: 6 }],
};
/**
 * Each of these gives up one kind of coupon. In the totals below the regional one is worth 1000
 * and the platform's 1500.
 */
const noArea = changeCoupon('area', { forceUnuse: true });
const noPlatform = changeCoupon('zb', { forceUnuse: true });

async function start(choices: PreOrderCommonData = {}) {
  const platform = await startPlatform('certified shop');
  // The store is filled before the confirmation is created, so the given choices are in place from
  // the start.
  store.set('preOrderCommonData', { redirectParams, ...choices });
  const confirmation = createConfirmation({ redirectParams });
  const total = () => confirmation.getState().order?.priceInfo?.totalFee;
  // Reads the store anew at each call, so a test sees what the confirmation has written since.
  const choice = () => store.get('preOrderCommonData') ?? {};
  return { platform, confirmation, total, choice };
}

/** Keeps the next answer back until it is let go. */
function holdAnswer(): () => void {
  const answer = globalThis.fetch;
  let letGo = () => {};
  // The executor runs at once, so letGo already points to the real resolver when it is returned.
  const held = new Promise<void>((done) => {
    letGo = done;
  });
  globalThis.fetch = async (...call) => {
    // Put back before anything is awaited: only the first request is held, and the ones after it
    // go straight through.
    globalThis.fetch = answer;
    const response = await answer(...call);
    // The platform has already answered here; just the delivery waits. A test that never calls
    // letGo would leave this request hanging.
    await held;
    return response;
  };
  return letGo;
}

test('a choice that was overtaken counts no more, whenever its answer comes', async () => {
  const { confirmation, total, choice } = await start();
  await confirmation.render();
  expect(total()).toBe(34800 - 1000 - 1500);
  const letGo = holdAnswer();
  const older = confirmation.render(changePoints(600));
  // Starts after the points request but finishes first. The older one then resolves to undefined,
  // and its 600 points show up neither in the total nor in the store.
  await confirmation.render(noArea);
  letGo();
  expect(await older).toBeUndefined();
  expect(total()).toBe(34800 - 1500);
  expect(choice().selectedPoint).toEqual([{ amount: 0, benefitType: 'MEMBER_POINTS' }]);
});

test('an answer that comes while another page is in front leaves what is chosen there', async () => {
  const { confirmation, choice } = await start({ selectedAddressId: 3001 });
  const letGo = holdAnswer();
  const older = confirmation.show();
  confirmation.hide();
  // Stands for a choice made on another page while the answer for address 3001 is still held. That
  // answer must not overwrite 3002, and the next show has to use it.
  store.set('preOrderCommonData', { ...choice(), selectedAddressId: 3002 });
  letGo();
  await older;
  expect(choice().selectedAddressId).toBe(3002);
  await confirmation.show();
  expect(confirmation.getState().address?.id).toBe(3002);
});

test('a coupon given up stays so; a new regional one lets the platform choose its own again', async () => {
  const { confirmation, total, choice } = await start();
  await confirmation.render(noPlatform);
  // A render without a new choice shows that the refusal is remembered and not just applied once.
  await confirmation.render();
  expect([total(), choice().selectedCoupon]).toEqual([34800 - 1000, { activityId: -2 }]);
  // Giving up the regional coupon takes away its 1000 but brings back the platform's 1500,
  // although that one had been refused before.
  await confirmation.render(noArea);
  expect(total()).toBe(34800 - 1500);
});

test('a choice that failed is tried again; until then the order is not up to date', async () => {
  const { platform, confirmation, total } = await start();
  await confirmation.render();
  platform.switches.failing['render-order'] = 500;
  await confirmation.render(changePoints(600));
  expect(confirmation.getState()).toMatchObject({ isLoading: false, failure: expect.anything() });
  platform.switches.failing = {};
  // Called without a choice, yet the 600 points come off: the failed choice was kept, and the
  // total is 34800 - 1000 - 1500 - 600 = 31700.
  await confirmation.retry();
  expect(total()).toBe(34800 - 1000 - 1500 - 600);
});

test('only the way back from the goods works nothing out, and never the first show', async () => {
  const { platform, confirmation } = await start();
  const renders = () => platform.log.filter(({ path }) => path.endsWith('render-order')).length;
  // Set before the first show, the mark must not suppress the only calculation that has been asked
  // for so far.
  confirmation.lookAtGoods();
  await confirmation.show();
  expect(renders()).toBe(1);
  confirmation.lookAtGoods();
  confirmation.hide();
  await confirmation.show();
  expect(renders()).toBe(1);
  // The mark counts for one return only, so this further show works the order out again.
  await confirmation.show();
  expect(renders()).toBe(2);
});

test('a number for the notice stays, whatever is worked out later', async () => {
  const { confirmation, choice } = await start();
  await confirmation.render();
  // Written straight to the store, past the confirmation, so the next render has to keep a value
  // it didn't set itself.
  store.set('preOrderCommonData', { ...choice(), presaleMobile: '13911112222' });
  await confirmation.render();
  expect(choice().presaleMobile).toBe('13911112222');
});
