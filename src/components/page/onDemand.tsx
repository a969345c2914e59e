import { type ComponentType, useEffect, useState } from 'react';
import { ReloadNotice } from './NoNetwork';

type Source<Props> = {
  load: () => Promise<{ default: ComponentType<Props> }>;
  isExtra: boolean;
  loaded?: ComponentType<Props>;
};

/**
 * A part of a page whose code comes when it is first shown. React's own lazy components hold their
 * cover for 300 ms, and take the page down when their code can't be had. An `isExtra` part is then
 * left out; in the place of any other one the user can try again.
 */
export function onDemand<Props extends object>(
  load: Source<Props>['load'],
  { isExtra = false } = {},
): ComponentType<Props> {
  const source: Source<Props> = { load, isExtra };
  return (props) => <OnDemand source={source} given={props} />;
}

function OnDemand<Props extends object>({
  source,
  given,
}: {
  source: Source<Props>;
  given: Props;
}) {
  const [Part, setPart] = useState(() => source.loaded);
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    if (Part || hasFailed) return;
    fetchPart(source).then(
      (found) => setPart(() => found),
      (reason) => {
        console.log(reason);
        setFailed(true);
      },
    );
  }, [hasFailed]);

  if (Part) return <Part {...given} />;
  if (!hasFailed || source.isExtra) return null;
  return <ReloadNotice title="页面加载失败" onReload={() => setFailed(false)} />;
}

async function fetchPart<Props>(source: Source<Props>) {
  source.loaded ??= (await source.load()).default;
  return source.loaded;
}
