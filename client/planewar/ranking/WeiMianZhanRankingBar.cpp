/*
 * Draws one row of a ranking: `Create` keeps the record and `Show` adds the score and the medal to
 * what the inherited `ShowPlayer` draws.
 */
#include "client/planewar/ranking/WeiMianZhanRankingBar.h"

#include "client/model/RankModel.h"
#include "client/prelude.h"

namespace {
constexpr const char* Medals[] = {"img_biaoshi_diyiming", "img_biaoshi_dierming", "img_biaoshi_disanming"};
}

std::string WeiMianZhanRankingBar::ZipNum(int64_t num) {
    constexpr int64_t TenThousand = 10'000, HundredMillion = 100'000'000;
    if (num < 10 * TenThousand) return std::to_string(num);
    // 123,456,789 gives 1 and 2345; the last 6,789 are dropped. A part that is 0 is left out with
    // its unit.
    int64_t large = num / HundredMillion, small = num % HundredMillion / TenThousand;
    return (large > 0 ? std::to_string(large) + Tr("dishiwupi0221") : "") +
           (small > 0 ? std::to_string(small) + Tr("dishiwupi0220") : "");
}

void WeiMianZhanRankingBar::OnStart() {}

void WeiMianZhanRankingBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    rankVo = data.As<RankVo>();
    Show();
}

void WeiMianZhanRankingBar::Show() {
    if (!rankVo) return;
    ShowPlayer();
    txtJiFen->SetText(std::to_string(rankVo->jifen));
    // Rank 3 takes `Medals[2]`. Ranks 0 and 4 get no medal, and `txtRank` stays as `ShowPlayer`
    // left it.
    bool medal = rankVo->rank >= 1 && rankVo->rank <= std::ssize(Medals);
    imgRank->GetNode()->Active(medal);
    if (!medal) return;
    imgRank->SpriteName(Medals[rankVo->rank - 1]);
    txtRank->GetNode()->Active(false);
}
