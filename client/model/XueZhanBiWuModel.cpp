/*
 * Keeps the knockout rounds as one list per round, merged by match index, with the final as a
 * single record. Messages add to what is held unless ClearBiWu ran before.
 */
#include "client/model/XueZhanBiWuModel.h"

Ref<XueZhanBiWuVo> XueZhanBiWuModel::GetBiWuVo(int round, int index) {
    // The index plays no part for the final; a round other than 32, 16, 8, 4 or 2 gives null.
    if (round == 2) return biwu2;
    RefList<XueZhanBiWuVo> matches = round == 32   ? biwu32
                                     : round == 16 ? biwu16
                                     : round == 8  ? biwu8
                                     : round == 4  ? biwu4
                                                   : nullptr;
    if (!matches) return nullptr;
    return matches->Find([&](const Ref<XueZhanBiWuVo>& match) { return match->index == index; });
}

int XueZhanBiWuModel::GetLastWinNum(std::string roleId) {
    // Counts back from the newest champion and stops at the first other id: after A, B, B the
    // result is 2 for B and 0 for A.
    int titles = 0;
    while (titles < winIds->Count() && winIds->At(winIds->Count() - 1 - titles) == roleId) ++titles;
    return titles;
}

void XueZhanBiWuModel::ClearBiWu() {
    for (RefList<XueZhanBiWuVo>* round : {&biwu32, &biwu16, &biwu8, &biwu4}) *round = New<List<Ref<XueZhanBiWuVo>>>();
    biwu2 = New<XueZhanBiWuVo>();
}

void XueZhanBiWuModel::MergeBiWu(Ref<Json> message) {
    JsonReader in(message);
    in.Merge("biwu32", biwu32, &XueZhanBiWuVo::index, "i");
    in.Merge("biwu16", biwu16, &XueZhanBiWuVo::index, "i");
    in.Merge("biwu8", biwu8, &XueZhanBiWuVo::index, "i");
    in.Merge("biwu4", biwu4, &XueZhanBiWuVo::index, "i");
    bool hasFinal = false;
    in.Read("hd", hasFinal);
    // Without the "hd" flag the final stays as it was.
    if (hasFinal) in.Read("biwu2", biwu2);
    in.Read("winIds", winIds);
}

void XueZhanQuanMingModel::UpdateBiWu(Ref<Json> message) {
    message->Int("operate");
    ClearBiWu();
    MergeBiWu(message);
}
