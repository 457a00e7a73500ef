/*
 * Shows the main character's activation tasks together with previews of artifacts 1 to 3. The base
 * class handles the tasks, working with the hero id set in `SuperAwake`.
 */
#include "client/bag/artifacts/ShenQiTaskMainPanel.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/hero/HeroDefine.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
void Preview(int id, const Ref<Label>& name, const Ref<Label>& skill, const Ref<Image>& icon) {
    Ref<StaticShenQiVo> row = Tables().staticShenQiPool->GetStaticDataVo(id);
    // Without a row the labels and the icon stay as they are.
    if (!row) return;
    name->SetText(row->name);
    // The skill is previewed at level 1.
    Artifacts::ShowSkill(row, 1, icon, skill);
}
}

void ShenQiTaskMainPanel::SuperAwake() { heroTemplatedId = HeroDefine::MainRole; }

void ShenQiTaskMainPanel::OnStart() {
    ArtifactTasks::OnStart();
    // The main character's artifacts have a response of their own, passed to the handler in the
    // base class.
    listening.Add(Opcodes::RESPONSE_MAIN_SHENQI, Bind(this, &ArtifactTasks::OnShenQiJiHuo));
    Show(Value());
}

void ShenQiTaskMainPanel::Show(Value data) {
    ArtifactTasks::Show(data);
    Preview(1, txtTitle, txtDesc, imgSkill);
    Preview(2, txtTitle0, txtDesc0, imgSkill0);
    Preview(3, txtTitle1, txtDesc1, imgSkill1);
}
