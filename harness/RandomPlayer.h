#pragma once

#include "harness/Mishaps.h"

#include <deque>
#include <set>

/// Taps, drags, types and presses back at whatever a finger can reach, with dropped links, logouts, jumps of the
/// clock and other sizes of the window in between. What was seldom touched is preferred, so that deep panels are
/// reached too. A seed gives the same play every time.
class RandomPlayer {
public:
    /// `situation` is that of the accounts that it logs in with.
    RandomPlayer(HeadlessGame& game, std::string situation, uint32_t seed);

    /// Throws at a screen without a way on.
    void Play(int actions);
    /// "action 412, after tap MainPanel/btnEmail, ...", for a report.
    std::string Trail() const;
    const std::set<std::string>& PanelsSeen() const { return panelsSeen_; }

private:
    struct Spot {
        Ref<Node> node;
        Vector2 point;
        std::string name;  // "panel/node"
    };

    static std::vector<Spot> Reachable();
    std::vector<Spot> AwaitReachable();
    const Spot& Choose(const std::vector<Spot>& spots);
    bool Disturb();
    bool FollowTutorial();
    void Act();
    void Touch(const Spot& spot, int frames, Vector2 way);
    void CheckProgress();
    void LogIn();
    void Note(std::string action);
    int Below(int end) { return static_cast<int>(chance_() % end); }

    HeadlessGame& game_;
    std::string situation_;
    std::mt19937 chance_;
    Mishaps mishaps_;
    std::map<std::string, int> touches_;
    std::set<std::string> panelsSeen_;
    std::deque<std::string> trail_;
    int action_ = 0;
    Ref<Node> front_;  // the frontmost panel
    int actionsInFront_ = 0;
};
