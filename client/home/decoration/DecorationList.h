#pragma once

#include "engine/prelude.h"

class EndlessScrollView;
class StaticJiaYuanZhuangBanVo;

/// What the lists of decorations share: the owner's menu and the shops.
class DecorationList {
public:
    /// Three to a row. The list stays where it is scrolled, unless it is empty or `fromTop`.
    static void Fill(Ref<EndlessScrollView> list, std::string rowTemplate, RefList<StaticJiaYuanZhuangBanVo> rows,
                     bool fromTop);
    /// The decoration at a place of a row, or none.
    static Ref<StaticJiaYuanZhuangBanVo> At(Value row, int place);
    static void ShowIcon(Ref<Image> icon, Ref<StaticJiaYuanZhuangBanVo> row);
    /// "2X1", in words and as a picture.
    static void ShowFootprint(Ref<Label> words, Ref<Sprite> picture, Ref<StaticJiaYuanZhuangBanVo> row);
    /// A list stands still while the map behind it is dragged.
    static void Hold(Ref<EndlessScrollView> list, Value dragging);
};
