/*
 * Plays the game by chance until something breaks. Each action is a disturbance from outside, a
 * step of the tutorial or a touch on something that can be reached, followed by a random number of
 * frames and a check that play still moves on. Counts of earlier touches steer the choice towards
 * what was seldom tried. The latest actions are kept as a trail that tells what led to a failure.
 */
#include "harness/RandomPlayer.h"

#include "client/config/StaticGuidePool.h"
#include "client/core/constants/SceneName.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "engine/Engine.h"
#include "engine/assets/Scenes.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TouchArea.h"
#include "harness/ScriptDriver.h"

namespace {
constexpr int Second = 60;
/// A fight that cannot be skipped is the longest time in which nothing takes a touch.
constexpr int LongestWait = 300 * Second;
/// So many actions find the way out of any panel, since its close button is preferred once all else was tried.
constexpr int MostActionsInOnePanel = 600;
// How many of the latest actions the trail keeps.
constexpr size_t TrailLength = 6;

// Typed into input fields: nothing, blanks, a number too large for 32 bits, other scripts, colour
// marks, separators and a very long text.
const std::string Texts[] = {"",
                             " ",
                             "0",
                             "7",
                             "-1",
                             "99999999999",
                             "Wick",
                             "灯火",
                             "[ff0000]a[-]^1",
                             "a|b#c,\"%s\\",
                             "🙂",
                             std::string(300, 'W')};

bool InMainScene() { return Scenes::Current() == SceneName::MainScene; }

// The last panel in the list counts as the front one.
Ref<Node> FrontPanel() { return Panels().goList->IsEmpty() ? nullptr : Panels().goList->Last(); }

// The class of the nearest panel on or above the node, or an empty text outside any panel.
std::string PanelAbove(Ref<Node> node) {
    for (; node; node = node->Parent())
        if (Ref<BasePanel> panel = node->Get<BasePanel>()) return std::string(panel->GetType().Name());
    return "";
}
}

RandomPlayer::RandomPlayer(HeadlessGame& game, std::string situation, uint32_t seed)
    : game_(game), situation_(std::move(situation)), chance_(seed), mishaps_(game, seed) {}

void RandomPlayer::Play(int actions) {
    // The count goes on over several calls, so each action has a number of its own in the log.
    for (int end = action_ + actions; action_ < end; ++action_) {
        if (!InMainScene()) LogIn();
        // At most one of the three acts: each is asked only when those before it did nothing.
        if (!Disturb() && !FollowTutorial()) Act();
        // Mostly before the panel has come to rest, and now and then long enough for timers.
        if (!Engine::RunFrames(Below(50) == 0 ? 5 * Second : Below(20))) throw std::runtime_error("the game quit");
        CheckProgress();
    }
}

// ---- what can be reached

std::vector<RandomPlayer::Spot> RandomPlayer::Reachable() {
    std::vector<Spot> spots;
    for (const Ref<Node>& node : NodeSearch::All("TouchArea")) {
        Region area = node->Get<TouchArea>()->GetArea();
        // The middle is tried first, then points near two opposite corners, as something may cover
        // the middle. An area 100 wide and 40 high around the origin is tried at (0,0), (-45,18)
        // and (45,-18).
        for (Vector2 share : {Vector2{0, 0}, {-0.45f, 0.45f}, {0.45f, -0.45f}}) {
            Vector3 point = node->ToWorld({area.x + share.x * area.width, area.y + share.y * area.height});
            // Keeps the point on the screen, so an area that is partly outside can still be
            // touched.
            point.x = std::clamp(point.x, 1 - Screen::ActiveWidth() / 2, Screen::ActiveWidth() / 2 - 1);
            point.y = std::clamp(point.y, 1 - Screen::ActiveHeight() / 2, Screen::ActiveHeight() / 2 - 1);
            Ref<TouchArea> hit = ClipPanel::HitTest(point);
            // Counts only when this very node would take the touch, not one that lies over it.
            if (!hit || hit->GetNode() != node) continue;
            spots.push_back({node, point.Flat(), PanelAbove(node) + "/" + node->Name()});
            break;
        }
    }
    return spots;
}

std::vector<RandomPlayer::Spot> RandomPlayer::AwaitReachable() {
    // Looks every 30 frames, up to 600 times. The list returned is never empty, which Choose
    // depends on.
    for (int waited = 0; waited < LongestWait; waited += Second / 2) {
        if (std::vector<Spot> spots = Reachable(); !spots.empty()) return spots;
        Engine::RunFrames(Second / 2);
    }
    throw std::runtime_error("nothing takes a touch");
}

/// The rows of a list share a name, and so weigh as one.
const RandomPlayer::Spot& RandomPlayer::Choose(const std::vector<Spot>& spots) {
    std::map<std::string, int> alike;
    for (const Spot& spot : spots) ++alike[spot.name];
    std::vector<double> sums;
    for (const Spot& spot : spots) {
        // A spot weighs less the more spots share its name and the more often it was touched. A
        // single button touched three times weighs 1 / sqrt(4) = 0.5, and an untouched close
        // button 0.3. The sums are then 0.5 and 0.8, and a drawn 0.6 takes the close button.
        double touched = 1 + touches_[spot.name];
        bool leaves = spot.node->Name().find("Close") != std::string::npos;
        sums.push_back((sums.empty() ? 0 : sums.back()) + (leaves ? 0.3 : 1) / alike[spot.name] / std::sqrt(touched));
    }
    // Adding 1.0 keeps the quotient below one, so the drawn value stays under the last sum and the
    // search cannot run past the end.
    double drawn = sums.back() * chance_() / (chance_.max() + 1.0);
    const Spot& chosen = spots[std::ranges::upper_bound(sums, drawn) - sums.begin()];
    ++touches_[chosen.name];
    return chosen;
}

// ---- actions

bool RandomPlayer::Disturb() {
    // Each draw is made only when the one before failed. Together they disturb about one action in
    // 150. The note comes before the deed, so that the trail names it if it throws.
    if (Below(3000) == 0) {
        Note("log out");
        LogIn();
    } else if (Below(500) == 0) {
        Note("drop the link");
        game_.DropLink();
    } else if (Below(1000) == 0) {
        constexpr std::pair<int, int> Sizes[] = {{720, 1280}, {720, 1600}, {1280, 720}, {400, 900}};
        const auto [width, height] = Sizes[Below(std::size(Sizes))];
        Note("resize the window to " + std::to_string(width) + "x" + std::to_string(height));
        Screen::Resize(width, height);
    } else if (Below(300) == 0) {
        // A minute, an hour, five hours and a day, in seconds.
        constexpr int Jumps[] = {60, 3600, 5 * 3600, 24 * 3600};
        std::string jump = "clock.advance(" + std::to_string(Jumps[Below(std::size(Jumps))]) + ")";
        Note(jump);
        game_.RunInSandbox(jump);
    } else {
        return false;
    }
    return true;
}

/// Chance alone would hardly ever hit the mask's hole, where there may be nothing to touch, or make its one swap.
bool RandomPlayer::FollowTutorial() {
    Ref<StaticGuideVo> row = GuideManager::Instance()->nowGuideVo;
    // Nine times in ten the tutorial is left to the ordinary actions, so it also meets touches it
    // did not ask for.
    if (!row || Below(10) != 0) return false;
    if (Ref<Node> hole = NodeSearch::First("guideAreaMask/texC")) {
        Note("tap the tutorial's hole");
        Touch({hole, hole->WorldPosition().Flat(), ""}, 1, {});
        return true;
    }
    if (!NodeSearch::First("guideBuZhenMask")) return false;
    // The step's parameters name the two cells: with 3 and 5 they are heroCells3 and heroCells5.
    // Which one is dragged to the other is left to chance.
    auto slot = [&](int which) { return NodeSearch::First("heroCells" + std::to_string(row->param->At(which))); };
    const int first = Below(2);
    Ref<Node> from = slot(first), to = slot(1 - first);
    if (!from || !to) return false;
    Note("swap for the tutorial");
    Touch({from, from->WorldPosition().Flat(), ""}, 8, (to->WorldPosition() - from->WorldPosition()).Flat());
    return true;
}

void RandomPlayer::Act() {
    // Must be a copy, because the list that Choose refers into is gone after this line.
    Spot spot = Choose(AwaitReachable());
    panelsSeen_.insert(PanelAbove(spot.node));
    // Of a hundred actions about 3 go back, 12 drag, 2 hold, 5 tap twice and 78 tap once.
    int kind = Below(100);
    if (kind < 3) {
        Note("back");
        ScriptDriver::Back();
    } else if (kind < 15) {
        Note("drag " + spot.name);
        Touch(spot, 8, Vector2(Below(601) - 300, Below(801) - 400));
    } else if (kind < 17) {
        Note("hold " + spot.name);
        Touch(spot, Second + Below(Second), {});
    } else if (kind < 22) {
        Note("double tap " + spot.name);
        Touch(spot, 1, {});
        Touch(spot, 1, {});
    } else {
        Note("tap " + spot.name);
        Touch(spot, 1, {});
        // The tap may have destroyed the node, so it is asked for again. Text is typed only when
        // the tap has selected the field.
        if (Ref<InputField> field = spot.node ? spot.node->GetFirstBelow<InputField>() : nullptr;
            field && field->IsSelected()) {
            // Half the time the old text stays, and the new one is typed in addition to it.
            if (Below(2) == 0) field->SetValue("");
            Input::Type(Texts[Below(std::size(Texts))]);
        }
    }
}

void RandomPlayer::Touch(const Spot& spot, int frames, Vector2 way) {
    Input::MovePointer(Screen::ToPixel(spot.point));
    Input::PressPointer();
    // One frame runs for each step, so the game sees the pointer on its way. With 8 frames it
    // moves an eighth of the way each time; with no way to go, this is a press held for that many
    // frames.
    for (int frame = 1; frame <= frames; ++frame) {
        Engine::RunFrames(1);
        Input::MovePointer(Screen::ToPixel(spot.point + way * (static_cast<float>(frame) / frames)));
    }
    Input::ReleasePointer();
    // Lets the game handle the release before anything else happens.
    Engine::RunFrames(1);
}

/// The same account mostly: it has played its way further.
void RandomPlayer::LogIn() {
    // One login in four is a new account. The greetings are kept, so that they are played through
    // as well.
    if (Below(4) == 0) game_.Enter(situation_, HeadlessGame::Greetings::Keep);
    else game_.Reenter(HeadlessGame::Greetings::Keep);
}

void RandomPlayer::CheckProgress() {
    // The exchange comes first in the test, so the front panel is remembered in every case. A new
    // front panel, none at all or another scene starts the count again.
    if (Ref<Node> front = InMainScene() ? FrontPanel() : nullptr; std::exchange(front_, front) != front || !front)
        actionsInFront_ = 0;
    else if (++actionsInFront_ == MostActionsInOnePanel)
        throw std::runtime_error("there is no way on from " + PanelAbove(front));
}

void RandomPlayer::Note(std::string action) {
    Log::Info("random play " + std::to_string(action_) + ": " + action);
    trail_.push_back(std::move(action));
    // The oldest action makes room.
    if (trail_.size() > TrailLength) trail_.pop_front();
}

// Reads like "action 41 (back, tap ShopPanel/btnBuy)", with the oldest action first.
std::string RandomPlayer::Trail() const {
    return "action " + std::to_string(action_) + " (" + Text::Join({trail_.begin(), trail_.end()}, ", ") + ")";
}
