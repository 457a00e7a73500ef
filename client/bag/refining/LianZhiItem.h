#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class LianZhiVo;

/// One still with its countdown.
class LianZhiItem : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Image> imgTarget;  // the product, once it is done
    CHILD Ref<Node> imgTip;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Sprite> progress;
    CHILD Ref<Label> txtProgress;
    int pos = 0;
    Ref<LianZhiVo> vo;
    int tm = 0;                // seconds left
    Callback<void(Value)> cb;  // called in every frame while it is done

    void OnCreate() override;
    void OnFrame() override;
    void Create(int slot, Callback<void(Value)> callback);
    void UpdateLianZhi(Value data);
    void Show();
    void ClickBtn(Ref<Node> clicked);
    /// Once, however often it is asked before the reply.
    void Claim();

private:
    bool InUse();
    void Cancel(Value);

    OpenRequest claiming;
};
