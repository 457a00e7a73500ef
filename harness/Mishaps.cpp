/*
 * Puts a game in the main scene through lost links, a change of account and damaged messages, and
 * checks what is left on the screen. Relink and DamageMessages record the screen, go through
 * DropAndLink and hold the earlier record against the new state. ChangeAccount logs in anew and
 * looks for remains of the earlier player. The damage is drawn from one seeded generator, so the
 * order of the draws decides what is hit.
 */
#include "harness/Mishaps.h"

#include "client/core/constants/SceneName.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/NetWebSocket.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/TipTypeDefine.h"
#include "engine/Engine.h"
#include "engine/assets/Scenes.h"
#include "harness/ScreenRecord.h"
#include "harness/ScriptDriver.h"
#include "sandbox/Sandbox.h"

namespace {
// Counted in frames.
constexpr int Second = 60;
// A NodeSearch path: the panel that shows the text of this key. DropAndLink appends the button to
// it.
constexpr const char* RelinkQuestion = "ConfirmPanel{@dijiupi0021}";

bool Playing() { return Scenes::Current() == SceneName::MainScene; }

bool Shows(std::initializer_list<const char*> paths) {
    return std::ranges::any_of(paths, [](const char* path) { return NodeSearch::First(path) != nullptr; });
}

/// Also between the fights that follow each other by themselves.
bool IsFighting() { return Data().xuezhanAutoBattle || Shows({"BattlePanel", "BattlePanel2", "BattleResultPanel"}); }

/// A result that puts the player off-line. Then nobody is asked to link again.
bool EndsSession(int id, Json& message) {
    // For any other message the value stays empty, which is no int, so the answer is false.
    const Value kind = id == Opcodes::RESPONSE_SUCCESS_PACKAGE ? message.Get("a") : Value();
    return kind.Is<int>() && (kind.Get<int>() == TipTypeDefine::FENGHAO || kind.Get<int>() == TipTypeDefine::FORCE_OUT);
}
}

bool Mishaps::Relink() {
    // The income of the time away would change what the player has.
    game_.RunInSandbox("state(1008).lastGuaJiTime = -1");
    // Two records four seconds apart show what changes by itself. Differences gets that list along
    // with the new record, so that such changes can be told from those of the new link.
    ScreenRecord earlier;
    Engine::RunFrames(4 * Second);
    bool fight = IsFighting();
    const bool passes = Shows({"ConfirmPanel", "groupTalk"}) || GuideManager::Instance()->nowGuideVo;
    const bool guided = GuideManager::Instance()->start;
    ScreenRecord before;
    DropAndLink();
    if (!Playing()) return false;
    game_.RunInSandbox("state(1008).lastGuaJiTime = now()");
    // A fight may also have begun while the link was down, so both moments count.
    fight = fight || IsFighting();
    if (fight) {
        // A fight moves on meanwhile, so its panels are not compared one by one.
        before.CheckFull(ScreenRecord());
    } else {
        before.CloseOtherPanels();  // what greets the player
        Engine::RunFrames(Second);
        for (const std::string& line : before.Differences(ScreenRecord(), earlier.Changed(before)))
            Log::Warning("after a new link " + line);
    }
    if (guided) GuideManager::Instance()->StartGuide();  // as the closing of that income's panel would
    return !fight && !passes;
}

void Mishaps::DropAndLink() {
    game_.DropLink();
    ScriptDriver::Tap(std::string(RelinkQuestion) + "/btnOK");
    // Leaving the main scene ends the wait too, so callers ask Playing() afterwards.
    game_.Await("a new link", [] {
        return !Playing() ||
               (GameMain::instance->net->Connected() && Data().loadfinished && !NodeSearch::First("ReLinkPanel"));
    });
    Engine::RunFrames(2 * Second);
}

void Mishaps::ChangeAccount(const std::string& situation) {
    // Copied before the login, which brings the new player's name.
    std::string earlier = Data().roleVo->roleName;
    game_.Enter(situation);
    Engine::RunFrames(2 * Second);
    for (const Ref<Node>& panel : *Panels().goList)
        if (panel->Get<BasePanel>()->intPanelId != static_cast<int>(PANEL_ID::MainPanel))
            throw std::runtime_error(panel->Name() + " is open after a change of the account");
    // An empty name is left out because the path "{}" fits every visible label. Equal names are
    // left out because the new player's own would be found.
    if (!earlier.empty() && earlier != Data().roleVo->roleName && NodeSearch::First("{" + earlier + "}"))
        throw std::runtime_error("the name of the earlier player is still shown");
}

void Mishaps::DamageMessages() {
    ScreenRecord before;
    // A copy, since the frames run below note new messages in the original while this loop walks
    // the map.
    std::map<int, std::string> messages = game_.LatestMessages();
    // Light damage comes first, about one value in 40, then heavy, about one in 6. With three
    // kinds of damage, the messages are played six times.
    for (int rarity : {40, 6})
        for (Damage damage : {Damage::Missing, Damage::Wrong, Damage::Huge})
            for (const auto& [id, text] : messages) {
                if (id == Opcodes::RESPONSE_LOGIN_MSG) continue;  // it would start the session anew
                Ref<Json> message = Damaged(Json::Parse(text), damage, rarity).As<Json>();
                // The damage may have hit the number itself, and without it the message would not
                // reach the code that reads it.
                message->Set("pd", id);
                if (EndsSession(id, *message)) continue;
                // Goes straight into the game's queue, past the sandbox, which therefore keeps its
                // sound state for the new link.
                Data().serverData->Add(message->ToText());
                Engine::RunFrames(1);
            }
    Engine::RunFrames(2 * Second);
    // A login that is signed with another time is refused.
    if (messages.contains(Opcodes::RESPONSE_NOTE)) Data().serverData->Add(messages[Opcodes::RESPONSE_NOTE]);
    before.CloseOtherPanels();  // they could lie over the question
    Engine::RunFrames(2);
    DropAndLink();
    if (Playing()) before.CheckFull(ScreenRecord());
}

Value Mishaps::Damaged(const Value& value, Damage damage, int rarity) {
    Ref<Json> whole = value.As<Json>();
    if (!whole) return value;
    Ref<Json> copy = whole->IsArray() ? Json::MakeArray() : Json::MakeObject();
    for (int i = 0; i < whole->Count(); ++i) {
        Value part = whole->IsArray() ? whole->Get(i) : whole->Get(whole->KeyAt(i));
        bool hit = OneIn(rarity);
        // In an array the later parts move up: [5,6,7] with the 6 hit becomes [5,7].
        if (hit && damage == Damage::Missing) continue;
        // A part that is hit is replaced as a whole. Others are searched further down, where each
        // value has its own chance.
        part = hit ? BadValue(part, damage) : Damaged(part, damage, rarity);
        if (whole->IsArray()) copy->Add(part);
        else copy->Set(whole->KeyAt(i), part);
    }
    return copy;
}

/// Mostly of the right kind: one of another kind ends the reading of the message, and no panel sees it.
Value Mishaps::BadValue(const Value& good, Damage damage) {
    auto oneOf = [this](std::initializer_list<Value> values) { return values.begin()[chance_() % values.size()]; };
    bool number = good.Is<int>() || good.Is<int64_t>(), text = good.Is<std::string>();
    if (damage == Damage::Huge) {
        // The largest int stands twice in the list and so is drawn half the time.
        if (number) return oneOf({INT32_MAX, INT32_MAX, 1'000'000, INT64_MAX});
        if (text)
            return oneOf({std::string(5000, 'W'), std::string("1|0|99999999999999999999#3|2147483647|2147483647")});
        return good;
    }
    if (OneIn(8)) return oneOf({Value(), true, 0.5, std::string("x"), Json::MakeObject()});
    if (number) return oneOf({0, -1, INT32_MIN, 987654});
    if (text) return oneOf({std::string(), std::string("|#|,"), std::string("[ff0000]^1[-][url=")});
    // A truth value is turned round. What is left, such as objects, lists and fractions, becomes
    // an empty list.
    return good.Is<bool>() ? Value(!good.Get<bool>()) : Value(Json::MakeArray());
}
