#pragma once

#include "client/campwar/ZhenYingZhanPanel.h"

/// The hub from the day of rest on: it leads to the matches, and a finalist to his teams.
class PANEL(ZhenYingZhanJueZhanMainPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanMainPanel") ZhenYingZhanJueZhanMainPanel
    : public ZhenYingZhanPanel {
public:
    CHILD Ref<Node> btnBuZhen;
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> battlePoint;
    CHILD Ref<Node> shopPoint;

    /// A moment of match number `rank` on the server's clock. Type 1: its day begins and bets open, 2: they close,
    /// 3: the day's matches start, 4: this one starts; 0 for any other.
    static int64_t GetYaZhuTime(int rank, int type);

    void OnStart() override;
    void Remove() override;
    void OnFrame() override;
    void BtnClick(Ref<Node> btn) override;
    void ShowRoleVo(Value message) override;
    void ShowRank(Value) override;
    void ShowBiWu(Value);

private:
    void OpenTeams();
};
