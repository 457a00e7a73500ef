#pragma once

#include "engine/prelude.h"
#include "engine/reflect/State.h"

class EquipVo;
class HeroVo;
class PackageVo;
class ParamData;
enum class PANEL_ID : int;

/// What one panel leaves for another: picked heroes and items, formations that are being arranged, the battle
/// speed, the unsent chat text. Panels stay open over a relink, so what they wait for outlives the link.
class UIDataModel : public Object {
public:
    using Formation = MyDictionary<int, Ref<HeroVo>>;  // by slot

    UIDataModel();

    // The lists of one fixed pitch that are alive, and the group that one without its own gets.
    int scrollGroupIndex = 1;
    int scrollGroupNum = 0;
    int nowGroupIndex = -1;

    Ref<HeroVo> heroPanelSelectHero;
    Ref<HeroVo> buzhenPanelSelectHero;
    LIVES_WITH(Scene) RefList<EquipVo> rongLianSelectEquips = NewList();  // to be smelted

    // What the open growth panel takes as material.
    LIVES_WITH(Scene) int shengjiSelectMaxNum = 0;
    RefList<HeroVo> shengjiSelectHeros = NewList();
    LIVES_WITH(Scene) RefList<PackageVo> shengjiSelectItems = NewList();

    // The hero picker returns its choice to the panel that opened it.
    LIVES_WITH(Scene) PANEL_ID nowSelectNormalHeroPanel{};
    LIVES_WITH(Scene) Ref<ParamData> nowSelectNormalParam;

    LIVES_WITH(Scene) int nowTanSuoGroup = 0;
    LIVES_WITH(Scene) Ref<List<RefList<HeroVo>>> tanSuoSelectHero;  // of the three exploration teams
    LIVES_WITH(Scene) bool tansuoInit = false;

    int datiSelectYaoCao = 4000001;  // the quiz's herb
    Ref<HeroVo> nowHeroPanelHero;    // whose skills the skill panels show
    Ref<HeroVo> nowTipHero;          // whom the hero panel shows; only he and the main character count their gains
    LIVES_WITH(Scene) int wujinTiaoZhan10 = 0;  // tower battles left in a run

    int nowBattleSpeed = 1;
    bool showSkillEft = true;
    bool showSkillYinXiao = true;

    Ref<Formation> xuezhanShouFaData;
    Ref<Formation> xuezhanQianPaiData;
    Ref<Formation> xuezhanHouPaiData;
    Ref<Formation> zhenYingZhanFirstData;
    Ref<Formation> zhenYingZhanSecondData;
    Ref<Formation> zhenYingZhanThirdData;
    Ref<Formation> weiMianZhanRank1Data;
    Ref<Formation> weiMianZhanRank2Data;
    Ref<Formation> weiMianZhanRank3Data;
    Ref<Formation> yuanzhengBuZhenData;

    LIVES_WITH(Scene) std::string chatMsg;  // typed and not sent yet
    LIVES_WITH(Scene) bool showGongLveInBattle = true;
    Ref<PackageVo> nowSelectItemVo;
    Ref<List<std::string>> zuduiShenQingList = NewList();  // teams that the player applied to
    Ref<List<std::string>> sendedFriendsName = NewList();  // friends who were invited to the team
    std::string lastBattleLogString;
    Ref<List<std::string>> blackList = NewList();  // "server#name", or a bare name
    LIVES_WITH(Scene) bool isRemindBuyBaoXian = true;
    LIVES_WITH(Scene) bool showXiaoDui = false;
    LIVES_WITH(Scene) bool showJiaYuan = false;

    /// Loads what this role set for its battles. Called once the role is known.
    void GetNowBattleSpeed();
    /// Replays play at this speed from now on, also after a restart.
    void SetBattleSpeed(int speed);
    /// Takes the next speed, after `fastest` the first again.
    void StepBattleSpeed(int fastest);
    /// Fills `blackList` with the players of other servers whom this account blocked on this device.
    void LoadBlackList();
    /// Adds one, for good.
    void Block(std::string player);

private:
    static Ref<Formation> EmptySlots(int count);
};
