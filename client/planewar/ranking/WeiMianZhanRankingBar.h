#pragma once

#include "client/social/ranking/RankRow.h"

/// One player of a ranking of the plane war; its data is his `RankVo`.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/WeiMianZhanRankingBar")
    TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/WeiMianZhanBenFuRankBar") WeiMianZhanRankingBar
    : public RankRow {
public:
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Sprite> imgRank;  // the medal of the first three

    /// From 100,000 on in ten thousands and hundred millions.
    static std::string ZipNum(int64_t num);
    void Create(Value data) override;
    void Show();

    /// The row takes no taps.
    void OnStart() override;
};
