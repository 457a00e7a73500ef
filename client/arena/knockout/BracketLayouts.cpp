/*
 * Lays out the knockout bracket at three scales, each reading its matches from the model by round
 * and place. Wherever a cell shows a following match, its buttons are hidden, so only the matches
 * of the current round can be acted on. The last layout adds the champion, who stays unknown until
 * `Knockout` makes the final public.
 */
#include "client/arena/knockout/BracketLayouts.h"

#include "client/arena/knockout/Knockout.h"
#include "client/arena/knockout/XueZhanYaZhuMiniCell.h"
#include "client/arena/wars/WarLook.h"
#include "client/model/XueZhanModel.h"
#include "client/prelude.h"

namespace {
constexpr int SemiFinals = 4;
constexpr Color ChampionYellow = Color::Bytes(255, 235, 4);
constexpr const char* ChampionFrames[] = {"xuezhanKuang0", "xuezhanKuang1_png", "xuezhanKuang1"};  // by side
}

void XueZhanYaZhu32Cell::Create(int index, int rank, Ref<XueZhanModel> model) {
    // For other ranks the cells keep what they showed.
    if (rank != 32 && rank != 16 && rank != 8) return;
    for (int i = 0; i < cells0->Count(); ++i)
        cells0->At(i)->Create(Knockout::MatchAt(model, rank, index * cells0->Count() + i), rank, model);
    for (int i = 0; i < cells1->Count(); ++i) {
        // Two matches feed one, so the next round has half as many per group. With rank 16 and
        // `index` 1, the upper loop shows matches 4 to 7 of the 16 and this one matches 2 and 3 of
        // the 8.
        cells1->At(i)->Create(Knockout::MatchAt(model, rank / 2, index * cells1->Count() + i), rank, model);
        cells1->At(i)->HideButtons();
    }
}

void XueZhanYaZhu4Cell::ShowView(Ref<XueZhanModel> model) {
    cell0->Create(Knockout::MatchAt(model, SemiFinals, 0), SemiFinals, model);
    cell1->Create(Knockout::MatchAt(model, SemiFinals, 1), SemiFinals, model);
    // Read directly, since `Knockout::Matches` leaves out a final whose `index` is 0.
    cell2->Create(model->biwu2, Knockout::Final, model);
    cell2->HideButtons();
}

void XueZhanYaZhu2Cell::ShowView(Ref<XueZhanModel> model) {
    Ref<XueZhanBiWuVo> match = model->biwu2;
    cell0->Create(match, Knockout::Final, model);
    // Side 0 covers a missing final, one without a winner and one not yet public. Below, `match`
    // may be used only when the side is not 0.
    int side = match && !match->winId.empty() ? Knockout::Champion(model) : 0;
    imgBg1->SpriteName(ChampionFrames[side]);
    txtName1->TextColor(side != 0 ? ChampionYellow : Color::White());
    txtName1->SetText(side == 0 ? Knockout::Unknown : Literal(side == 1 ? match->roleName1 : match->roleName2));
    WarLook::ShowHeadOrBlank(icon1, side == 0 ? 0 : side == 1 ? match->templateId1 : match->templateId2);
}
