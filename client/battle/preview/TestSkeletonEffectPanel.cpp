/*
 * Tries out a figure, the effects that hang on its bones and its two attacks, driven by four
 * buttons. OnStart parses the effect text, LoadFigure builds the figure with those effects, and
 * OnLateFrame keeps each effect on its bone. PlayAttack needs a loaded figure; it sets up targets
 * at the markers and gives the skill effect two callbacks, one to make them flinch and one to
 * remove them.
 */
#include "client/battle/preview/TestSkeletonEffectPanel.h"

#include "client/battle/replay/BaseSkillEffect.h"
#include "client/prelude.h"
#include "client/ui/effects/SelfRenderQueueSorter.h"
#include "engine/figure/Figure.h"
#include "engine/figure/FigureData.h"

namespace {
constexpr float FigureScale = 12;
constexpr std::string_view BoneEffects = "Effects/SpineHeroEfts/";

// Gives null if the template is missing or has no Figure; in the second case the node is
// destroyed, so nothing is left on the stage. Facing -1 mirrors x only, for a scale of -12, 12,
// 12.
Ref<Figure> MakeFigure(const std::string& path, const Ref<Node>& parent, float facing) {
    Ref<Node> node = Tools::CreateGameObject(path, parent, {}, {facing * FigureScale, FigureScale, FigureScale});
    Ref<Figure> figure = node ? node->Get<Figure>() : nullptr;
    if (figure) figure->Play("Idle", true);
    else if (node) node->Destroy();
    return figure;
}
}

void TestSkeletonEffectPanel::OnStart() {
    OnClick(Bind(this, &TestSkeletonEffectPanel::BtnClick), btnInitIdle, btnPlayAttack01, btnPlayAttack02,
            btnCopyEftString);
    // "fire|1|head#dust|0|foot" gives two effects, the first in front of the figure and the second
    // behind. Entries with fewer than three fields are skipped, and any flag but "0" counts as
    // front.
    for (const std::string& entry : Text::Split(heroEfts, "#")) {
        std::vector<std::string> fields = Text::Split(entry, "|");
        if (fields.size() < 3) continue;
        Ref<Efts> effect = New<Efts>();
        effect->obj = std::string(BoneEffects) + fields[0];
        effect->front = fields[1] != "0";
        effect->bone = fields[2];
        eftObjs->Add(effect);
    }
}

void TestSkeletonEffectPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInitIdle) LoadFigure();
    else if (clicked == btnPlayAttack01) PlayAttack("Attack01", eftAttack01Obj);
    else if (clicked == btnPlayAttack02) PlayAttack("Attack02", eftAttack02Obj);
    else if (clicked == btnCopyEftString) CopyEffects();
}

void TestSkeletonEffectPanel::LoadFigure() {
    if (heroObj.empty()) return Tip("heroObj names no figure");
    // The two lists refer to effects below heroTrans, so they are emptied together with its
    // children.
    Tools::ClearTransFormChild(heroTrans);
    eftBonesList->Clear();
    eftSorterList->Clear();
    anim = MakeFigure(heroObj, heroTrans, 1);
    if (!anim) return Tip(heroObj + " is no figure");
    anim->Depth(sorter->Depth());
    for (const Ref<Efts>& effect : *eftObjs) Attach(effect);
}

void TestSkeletonEffectPanel::Attach(Ref<Efts> effect) {
    Ref<Node> node = Make(effect->obj, heroTrans);
    if (!node) return;
    Ref<SelfRenderQueueSorter> order = node->Get<SelfRenderQueueSorter>();
    if (!order) return Tip("特效" + node->Name() + "缺少SelfRenderQueueSorter组件");
    // OnLateFrame asks the figure for this bone every frame, so a name it lacks is turned away
    // before the effect is listed.
    if (std::ranges::count(anim->Data()->bones, effect->bone, &FigureData::Bone::name) == 0)
        return Tip("角色" + anim->GetNode()->Name() + "缺少骨骼:" + effect->bone);
    // With the figure at depth 10, a front effect gets 11 and a back one 9.
    order->Depth(sorter->Depth() + (effect->front ? 1 : -1));
    // Sorter and bone are added as a pair, because OnLateFrame matches the two lists by index.
    eftSorterList->Add(order);
    eftBonesList->Add(effect->bone);
}

void TestSkeletonEffectPanel::OnLateFrame() {
    for (int i = 0; anim && i < eftSorterList->Count(); ++i) {
        if (!eftSorterList->At(i)) continue;  // it has played and removed itself
        // The effect is a sibling of the figure and does not inherit its scale, so the bone's
        // place is scaled here: 2 becomes 24.
        eftSorterList->At(i)->GetNode()->Position(anim->BonePlace(eftBonesList->At(i)) * FigureScale);
        eftSorterList->At(i)->GetNode()->Rotation(anim->BoneRotation(eftBonesList->At(i)) - 90);
    }
}

void TestSkeletonEffectPanel::PlayAttack(std::string animation, std::string effectPath) {
    if (!anim) return;
    // Otherwise the earlier attack's hit and end would still come and act on the new targets.
    if (skillEft) skillEft->Cancel();
    anim->Play(animation, false);
    anim->Queue("Idle", true);
    // Made beside heroTrans, not below it, so that loading a figure does not clear it away and
    // heroTrans->Position() is a valid start in the same space.
    Ref<Node> node = effectPath.empty() ? nullptr : Make(effectPath, heroTrans->Parent());
    if (!node) return;
    skillEft = node->Get<BaseSkillEffect>();
    if (!skillEft) return Tip(node->Name() + "缺少BaseSkillEffect组件");

    // Targets of a cancelled attack still stand here, since Cancel does not call the end callback.
    RemoveTargets();
    Ref<List<Vector3>> ends = NewList();
    for (const Ref<Node>& marker : *endTranses) {
        // A missing marker still adds an end point, at zero, but gets no target figure.
        ends->Add(marker ? marker->Position() : Vector3{});
        if (marker) targets->Add(MakeFigure(heroObj, marker, -1));
    }
    // Without a skill row the effect plays silently; camp 1 leaves it unmirrored.
    skillEft->Create(nullptr, 1, sorter->Depth(), heroTrans->Position(), ends, 1,
                     Bind(this, &TestSkeletonEffectPanel::HitTargets), tsFullBack, tsFullFront,
                     Bind(this, &TestSkeletonEffectPanel::RemoveTargets));
}

void TestSkeletonEffectPanel::HitTargets() {
    for (const Ref<Figure>& target : *targets)
        if (target) target->Play("BeAttack", false);
}

void TestSkeletonEffectPanel::RemoveTargets() {
    for (const Ref<Figure>& target : *targets)
        if (target) target->GetNode()->Destroy();
    targets->Clear();
}

// Writes the list back in the form OnStart reads: the path up to the last slash is dropped, so
// "Effects/SpineHeroEfts/fire" in front of bone head becomes "fire|1|head".
void TestSkeletonEffectPanel::CopyEffects() {
    Tip("特效字段已复制到剪切板");
    std::vector<std::string> entries;
    for (const Ref<Efts>& effect : *eftObjs)
        entries.push_back(effect->obj.substr(effect->obj.rfind('/') + 1) + (effect->front ? "|1|" : "|0|") +
                          effect->bone);
    Screen::Clipboard(Text::Join(entries, "#"));
}
