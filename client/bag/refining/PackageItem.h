#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class PackageVo;

/// A material that can go into a still.
class PackageItem : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> imgTip;
    Ref<PackageVo> packageVo;

    void OnCreate() override;
    /// None shows an empty cell.
    void Create(Ref<PackageVo> stack);
    void Show();
    void BtnClick(Ref<Node> clicked);

private:
    OpenRequest filling;
};
