/*
 * Draws fields outside the farm panel: in the player's yard with groups of plants, and in the
 * street with one small picture each. Each Create keeps the index and the record, and ShowView has
 * ReadField copy the field's table row, reward and end time into the cell before it chooses
 * pictures. A field without a table row shows plain soil and no crop.
 */
#include "client/home/farm/JiaYuanNongTianCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanNongTianPool.h"
#include "client/home/Home.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/prelude.h"

namespace {
/// Takes the cell's field from the three lists of a home; the shortest decides.
template <class Cell, class Record>
void ReadField(Cell& cell, const Record& home) {
    // With lists of 3, 3 and 2 entries, the field with index 2 doesn't exist. The template serves
    // both cells, which share member names but not a base class that holds them.
    bool exists =
        cell.index < std::min({home.nongtianLevels->Count(), home.ntRewards->Count(), home.ntEndTimes->Count()});
    cell.staticNongTianVo =
        exists ? Tables().staticJiaYuanNongTianPool->GetStaticDataVo(home.nongtianLevels->At(cell.index)) : nullptr;
    cell.reward = exists ? home.ntRewards->At(cell.index) : "";
    cell.endtime = exists ? home.ntEndTimes->At(cell.index) : Crop::EMPTY;
}

// The fallback covers a field the record lacks as well as a level the table lacks.
std::string Soil(const Ref<StaticJiaYuanNongTianVo>& row) { return row ? row->icon : "_0076_nongtian0"; }
}

std::string JiaYuanNongTianCell::GetNongTianImageName(int type) { return Crop::PictureName(type); }

void JiaYuanNongTianCell::Create(int index, Ref<JiaYuanModel> jiayuanModel) {
    this->index = index;
    nowModel = jiayuanModel;
    ShowView();
}

void JiaYuanNongTianCell::ShowView() {
    ReadField(*this, *nowModel);
    Home::ShowPicture(imgTuDi, Soil(staticNongTianVo));
    // The row is tested too, because it can be missing even when the record has an end time; the
    // level is read only after that.
    bool planted = staticNongTianVo && Crop::IsPlanted(endtime);
    ShowGroup(planted, planted ? staticNongTianVo->level : 0);
    if (planted) ShowPlants(Crop::PictureAt(Crop::TypeOf(reward), endtime));
}

void JiaYuanNongTianSmallCell::Create(int index, Ref<JieQuRoleVo> jieQuRoleVo) {
    this->index = index;
    this->jieQuRoleVo = jieQuRoleVo;
    ShowView();
}

void JiaYuanNongTianSmallCell::ShowView() {
    ReadField(*this, *jieQuRoleVo);
    // The street's pictures carry the suffix "-0", so a missing field shows "_0076_nongtian0-0".
    Home::ShowPicture(imgTuDi, Soil(staticNongTianVo) + "-0");
    bool planted = staticNongTianVo && Crop::IsPlanted(endtime);
    // The image is hidden on an unplanted field, so a crop drawn there earlier doesn't linger.
    imgZuoWu->GetNode()->Active(planted);
    if (planted) Home::ShowPicture(imgZuoWu, Crop::PictureAt(Crop::TypeOf(reward), endtime) + "-0");
}
