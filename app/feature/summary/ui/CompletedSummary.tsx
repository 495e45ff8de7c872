import { useState } from 'react';
import type { SummaryScreenProps } from './AchievementSummary';
import { SummaryCircle } from './SummaryCircle';
import { SummaryFrame } from './SummaryFrame';
import { SummaryCount, SummaryTitle } from './SummaryTexts';

/** One more done: how many it are by now. */
export function CompletedSummary({ model, close, onShare }: SummaryScreenProps) {
  const { mode, title, subtitle, total } = model;
  const [step, setStep] = useState({ title: false, close: false, count: false, share: false });
  const reach = (name: keyof typeof step) => () => setStep((reached) => ({ ...reached, [name]: true }));
  return (
    <SummaryFrame isShown={step.share} showCloseIcon={step.close} close={close} onShare={onShare}>
      {() => (
        <>
          <SummaryCircle
            mode={mode}
            summaryType={model.summaryType}
            onCircleAnimated={reach('title')}
            onAnimationFinish={reach('count')}
          />
          <SummaryTitle visible={step.title} title={title} onEndAnimation={reach('close')} />
          {step.count && <SummaryCount total={total ?? 0} text={subtitle} onEndAnimation={reach('share')} />}
        </>
      )}
    </SummaryFrame>
  );
}
