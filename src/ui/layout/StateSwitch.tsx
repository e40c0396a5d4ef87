import type { ComponentType } from 'react';

type Props = {
  inProgress?: boolean;
  noContent?: boolean;
  renderInProgress?: ComponentType;
  renderNoContent?: ComponentType;
  renderDefault?: ComponentType;
};

export function StateSwitch({ inProgress, noContent, renderInProgress, renderNoContent, renderDefault }: Props) {
  const Content = inProgress ? renderInProgress : noContent ? renderNoContent : renderDefault;
  return Content ? <Content /> : null;
}
