/*
 * Lays out one suit as a row of the scroll list. Create keeps the packed row that
 * ShopTuJianPanel::ShowDataGroup made, and Show reads the suit's name from its first piece, so a
 * row needs at least one. FitGroup sizes the group before the cells are made inside it.
 */
#include "client/shop/ShopTuJianBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/prelude.h"
#include "client/shop/ShopTuJianCell.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/rewards/Reward.h"

namespace {
// Must match the order of the arguments to Pack in ShopTuJianPanel::ShowDataGroup.
enum DataPlace { PiecesPlace, FuncPlace, ParamPlace, ListPlace };

constexpr float Pitch = 110;
constexpr int UsualPieces = 5;  // as many as fit in their own size
constexpr float RowWidth = 610;
}

void ShopTuJianBar::Create(Value data) {
    this->data = data.As<List<Value>>();
    Show();
}

void ShopTuJianBar::Show() {
    RefList<StaticEquipVo> pieces = data->At(PiecesPlace).As<List<Ref<StaticEquipVo>>>();
    if (auto suit = Tables().staticEquipTaoZhuangPool->GetStaticDataVo(pieces->First()->taozhuangId))
        title->SetText(suit->taozhuangName);

    Tools::ClearTransFormChild(group);
    FitGroup(pieces->Count());
    // Centres three or four pieces within the five usual places: three stand at 110, 220 and 330,
    // four start at 55. One or two start at the left edge.
    float x = pieces->Count() == 3 ? Pitch : pieces->Count() == 4 ? Pitch / 2 : 0;
    for (const Ref<StaticEquipVo>& piece : *pieces) {
        Make<ShopTuJianCell>(group, {x, 0, 0})
            ->Create(Reward{ResourceType::DROP_EQUIP, piece->id, 1}.ToText(),
                     data->At(FuncPlace).Convert<CallBackFunctionWithObject>(), data->At(ParamPlace),
                     data->At(ListPlace).As<EndlessScrollView>());
        x += Pitch;
    }
}

/// A long suit is shown smaller, so that it stays on its row.
void ShopTuJianBar::FitGroup(int pieces) {
    // Six pieces need 660, so they shrink to 610 / 660, about 0.92, and start near -254. Five or
    // fewer keep scale 1 and start at -220.
    const int places = std::max(pieces, UsualPieces);
    const float scale = std::min(1.0f, RowWidth / (places * Pitch));
    group->Scale({scale, scale, 1});
    group->Position({-(places - 1) * Pitch / 2 * scale, group->Position().y, 0});
}
