#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"

class StaticYuanZhengEventVo;
class TouchArea;
class YuanZhengEventVo;
class YuanZhengLineVo;

/// One event on the map. The first tap shows where it leads, the second goes there.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengEventCell") YuanZhengEventCell : public ListeningComponent {
public:
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> btnChoose;  // the mark after the first tap
    CHILD Ref<Node> groupEft;
    Ref<TweenScale> tw;
    Ref<TouchArea> boxCollider;
    int pos = 0;
    int line = 0;
    Ref<YuanZhengEventVo> eventVo;
    Ref<YuanZhengLineVo> lineVo;
    Ref<StaticYuanZhengEventVo> staticVo;
    bool canSelect = false;
    bool Selected = false;    // waits for the second tap
    bool lastChoose = false;  // is enlarged
    Vector3 from;
    Vector3 to;

    void Create(int pos, int line);
    void Show(Value);
    /// Some cell was tapped for the first time; gets its position and line.
    void Choose(Value place);
    void BtnClick(Ref<Node>);
    void OpenPanel(Value);
    void ChangeEftSizeBuyLine();

    void OnCreate() override;
    void OnStart() override;

private:
    void LookUp();
    void ShowLit(bool lit);
    void ShowKind();
    void Sparkle(bool on);
    void Enlarge(bool large);
    /// The request was refused or lost.
    void AllowChoice(Value);

    OpenRequest choosing;
};
