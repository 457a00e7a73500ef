#pragma once

#include "engine/prelude.h"

enum class PANEL_ID : int;

/// Gift packs that start when something happens and run for some hours. The client notices the occasion and tells
/// the server, which keeps the running packs. Of each family the ids and start times stand side by side.
class ChuFaLiBaoModel : public Object {
public:
    Ref<List<int>> progressingIDs = NewList();
    Ref<List<int64_t>> startTimes = NewList();
    Ref<List<int>> zhengyiIDs = NewList();
    Ref<List<int64_t>> zhengYiStartTimes = NewList();
    Ref<List<int>> shenqiIDs = NewList();
    Ref<List<int64_t>> shenqiStartTimes = NewList();
    Ref<List<int>> juexingIDs = NewList();
    Ref<List<int64_t>> juexingStartTimes = NewList();
    Ref<List<int>> meizhouIDs = NewList();
    Ref<List<int64_t>> meizhouStartTimes = NewList();
    Ref<List<int>> zhuangbeiIDs = NewList();
    Ref<List<int64_t>> zhuangbeiStartTimes = NewList();
    Ref<List<int>> ssLiBaoIds = NewList();
    Ref<List<int64_t>> ssLiBaoStartTimes = NewList();
    Ref<List<int>> ssSuiJiLiBaoIds = NewList();
    Ref<List<int64_t>> ssSuiJiLiBaoStartTimes = NewList();

    // The pack of the event that runs now.
    KEY("c") OPTIONAL int64_t libaoStartTime = 0;
    KEY("d") FOLLOWS("c") int64_t libaoEndTime = 0;
    KEY("e") FOLLOWS("c") int libaoId = 0;

    // Each asks the stage map to open its family's panel once.
    bool showChuFaLiBaoPanel = false;
    bool showZhengYiLiBaoPanel = false;
    bool showShenQiLiBaoPanel = false;
    bool showJueXingLiBaoPanel = false;
    bool showMeiZhouLiBaoPanel = false;
    bool showHuoDongLiBaoPanel = false;
    bool showZhuangBeiLiBaoPanel = false;
    bool showSSLiBao = false;
    bool showSSsuiJiLiBao = false;

    /// Message 3004.
    void Update(Ref<Json> message);

    /// After a won battle: 1 stage, 2 daily dungeon, 7 special dungeon, 3 endless tower.
    void CheckNormal(int battleType);
    // These start a pack when an earlier one has run out; true when there is something to show.
    bool CheckShenQi();
    bool CheckJueXing();
    bool CheckMeiZhou();
    /// Always false.
    bool CheckZhuangBei();
    bool CheckHuoDongLiBao();

    PANEL_ID GetHuoDongPanelId();
    /// The latest pack that runs and was not bought, or -1.
    int GetShowLiBaoId();
    bool GetLiBaoIdIfShow(int libaoId);
    bool IfShowMeiZhouLiBao();
    // When the family's pack ends, or 0 when it has nothing to offer.
    int64_t GetZhengYiLiBaoTime();
    int64_t GetShenQiLiBaoTime();
    int64_t GetJueXingLiBaoTime();
    int64_t GetZhuangBeiLiBaoTime();
    int64_t GetSSLiBaoTime();
    int64_t GetssSuiJiLiBaoTime();
};
