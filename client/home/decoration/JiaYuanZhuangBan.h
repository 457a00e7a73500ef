#pragma once

#include "client/core/ListeningComponent.h"

class JiaYuanModel;
class SelectGroup;
class SelfScrollView;
class StaticJiaYuanZhuangBanVo;

/// A fixed place that shows the decoration of one `part`.
class JiaYuanZhuangBanPos : public Component {
public:
    int pos = 0;  // the part
    CHILD Ref<Image> icon;
    CHILD_OR_NONE Ref<Node> groupBtns;
    CHILD_OR_NONE Ref<Node> btnXieXia;
    RefList<Widget> widgets = NewList();  // their depth follows the decoration's layer
    Ref<StaticJiaYuanZhuangBanVo> staticZhuangBanVo;
    bool ifPreview = false;
    Callback<void(int)> cb;
    Ref<List<int>> startDepth = NewList();

    void OnCreate() override;
    /// A tap gives `cb` the decoration's id, or -1 for an empty place.
    void Create(Ref<StaticJiaYuanZhuangBanVo> row, Callback<void(int)> cb);
    void Show();
    void Preview(bool preview, Ref<StaticJiaYuanZhuangBanVo> row);
    void Select(int id);
    void BtnClick(Ref<Node> clicked);

private:
    void ShowIcon(Ref<StaticJiaYuanZhuangBanVo> row);
    void TakeDown(Value id);
};

/// Shows a home's decorations in fixed places instead of on a grid; for downloaded templates.
class JiaYuanZhuangBan : public ListeningComponent {
public:
    RefList<JiaYuanZhuangBanPos> poses = NewList();
    Ref<JiaYuanModel> nowModel;

    void OnStart() override;
    void Create(Ref<JiaYuanModel> home);
    void Show(Value message);
    /// A decoration's row; none ends the preview.
    void Preview(Value row);
    void Select(int id);
};

/// A group that slides in beside the fixed places.
class JiaYuanZhuangBanGroup : public Component {
public:
    CHILD Ref<Node> btnBack;
    CHILD Ref<Node> btnZhuangBan;
    CHILD Ref<SelfScrollView> scroller;
    CHILD Ref<TweenPosition> ts;
    CHILD Ref<SelectGroup> selectGroup;
    bool ifOpen = true;

    void OnStart() override;
    void Init();
    void BtnClick(Ref<Node> clicked);
};

/// Marks an ornament in a template.
class JiaYuanZhuangShi : public Component {};
