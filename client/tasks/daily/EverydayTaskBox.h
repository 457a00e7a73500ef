#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class EveryDayTaskVo;
class StaticEveryDayTaskVo;

/// A chest that the day's activity points open.
class EverydayTaskBox : public Component {
public:
    CHILD Ref<Node> weilingqu;  // not reached yet
    CHILD Ref<Node> kelingqu;   // to be claimed
    CHILD Ref<Node> yilingqu;   // claimed
    CHILD Ref<Label> txtPoints;
    Ref<StaticEveryDayTaskVo> staticVo;
    Ref<EveryDayTaskVo> vo;  // none once it is claimed

    void OnStart() override;
    /// Without a row there is no chest.
    void Create(Ref<StaticEveryDayTaskVo> row);
    void Show();
    void BtnClick(Ref<Node> clicked);

private:
    bool IsReached();

    OpenRequest claiming;
};
