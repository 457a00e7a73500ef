/*
 * Sets up the services that the trials use on its own node and then runs them. Several trials are
 * Lua chunks handed to `ScriptCallTool`. The last four methods are not run at the start; they
 * register script functions in place of client methods, so they must be called before the method
 * whose new behaviour is wanted.
 */
#include "client/legacy/Test.h"

#include "client/battle/HeroActiveView.h"
#include "client/core/ScriptCallTool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/core/update/UpdateBundleTool.h"
#include "client/prelude.h"
#include "engine/script/Scripts.h"

void Test::OnStart() {
    // Cleared before the component is added below, and all of this comes before the trials, since
    // they load templates and figures.
    ResourceManager::instance = nullptr;  // the next one takes its place
    GetNode()->Add<ResourceManager>();
    EventCenter::instance = New<EventCenter>();
    GetNode()->Add<UpdateBundleTool>()->StartUpdate("");

    InstanceTest();
    TestLuaPrefab();
    UpdateSprite();
    UpdateTexture();
    TestHeroFigures();
}

// The script prints before fetching the instance and again before the call, so the last line in
// the log tells which of the two steps failed.
void Test::InstanceTest() {
    ScriptCallTool::DoLuaScript(R"(
        print("before the instance")
        local test = TestInstance.instance
        print("before the call")
        test:CallData()
    )");
}

void Test::TestLuaPrefab() {
    // Running this chunk only defines a global function; nothing is loaded yet. A template that
    // isn't found is passed over.
    ScriptCallTool::DoLuaScript(R"(
        function LoadTestPrefab(parent)
            local template = ResourceManager.instance.bundle:LoadTemplate("prefabs/test2.ab", "test2")
            if template then template:Instantiate(parent) end
        end
    )");
    // Fetches that function by its name and calls it with this node as the parent. The callback's
    // signature has to match the script's parameters.
    ScriptCallTool::getLuaEnv()->Get("LoadTestPrefab").Get<Callback<void(Ref<Node>)>>()(GetNode());
}

void Test::TestHeroFigures() {
    static constexpr const char* animations[] = {"Attack01", "Attack02", "BeAttack", "Dead", "Run", "Idle"};
    for (size_t i = 0; i < 10; ++i) {
        Vector3 place{static_cast<float>(Random::Int(-200, 200)), static_cast<float>(Random::Int(-200, 200))};
        Ref<HeroActiveView> view = Make<HeroActiveView>(GetNode(), place);
        view->CreateTest("hero0001");
        // Ten figures share six names, so the index wraps: figures 6 to 9 show the first four
        // animations again, while "Run" and "Idle" appear once.
        view->ChangeAnimate(animations[i % std::size(animations)], 100);
    }
}

void Test::UpdateSprite() {}
void Test::UpdateTexture() {}

// Registers a script body for the empty `UpdateSprite`; the sprite changes only when that method
// is called afterwards.
void Test::TestLuaEnv() {
    ScriptCallTool::DoLuaScript(R"(
        hotfix(Test, "UpdateSprite", function(self)
            self.sp1:SetAtlas(Resources.Load("Atlas/t2"))
            self.sp1.SpriteName = "BOSSjianbian"
        end)
    )");
}

// Targets the same method as `TestLuaEnv`, but names a package and an atlas instead of loading the
// atlas through `Resources`.
void Test::TestLuaChangeSprite() {
    ScriptCallTool::DoLuaScript(R"(
        hotfix(Test, "UpdateSprite", function(self)
            LuaScriptTool.ChangeSprite(self.sp1, "Atlas/t2.ab", "t2", "BOSSjianbian")
        end)
    )");
}

void Test::TestLuaChangeTexture() {
    ScriptCallTool::DoLuaScript(R"(
        hotfix(Test, "UpdateTexture", function(self)
            LuaScriptTool.ChangeTexture(self.texture, "t2/duishouxinxitiao.ab", "duishouxinxitiao", 0, 0)
        end)
    )");
}

// Registers three functions that return a text for the kinds they know and an empty string for
// others, so callers always get a string. The first answers only when its second looked-up
// parameter, `param[1]`, comes out as 66, and puts `param[4]` into the text as the number of
// rounds. The effect texts sit in a local table that the last function keeps alive; a further kind
// needs just one more entry there.
void Test::UpdateSkill() {
    ScriptCallTool::DoLuaScript(R"(
        hotfix(SkillDefine, "GetOtherEftBuffString", function(vo)
            if SkillDefine.changeTwoDecimal(vo.param[1]) ~= 66 then return "" end
            return "附加" .. SkillDefine.changeTwoDecimal(vo.param[4]) .. "回合" .. "禁止治疗"
        end)
        hotfix(AITool, "GetOtherStaticAttribute", function(att)
            if att.type ~= 70 then return "" end
            return "每损失1%的血量，提升自身物理攻击1%，上限为300%，直到战斗结束"
        end)
        local effects = {
            [26] = "若攻击暴击，则追加5%血量上限伤害,每级提升0.05%血量上限伤害",
            [27] = "攻击单个敌人，造成190%的物攻并追加1000伤害，每级提升191。若目标被技能杀死，则改变目标再发动一次攻击",
        }
        hotfix(SkillDefine, "GetOtherEftString", function(vo) return effects[vo.eftType] or "" end)
    )");
}
