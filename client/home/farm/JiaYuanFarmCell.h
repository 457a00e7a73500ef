#pragma once

#include "client/home/farm/Crop.h"

class StaticJiaYuanNongTianVo;

/// A field of the farm panel. It goes from empty over drawn, growing and ripe to empty again; only the ripening
/// happens without the server.
class JiaYuanFarmCell : public CropBed {
public:
    int index = 0;
    bool open = false;
    int level = 0;
    Ref<StaticJiaYuanNongTianVo> staticNongTianVo;  // none while it is locked
    int nowRewardType = -1;
    Ref<List<int>> rewardTypes = NewList();  // what can grow here
    std::string lastZupWuIcon;
    bool ifUpdate = false;   // it grows
    bool ifShuaXin = false;  // the crops are shuffled, and the request follows
    Ref<List<int>> types = NewList();
    int nowIndex = 0;
    int playspeed = 2;

    CHILD Ref<Label> txtReward;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Label> txtOpen;
    CHILD Ref<Node> btnLevelUp;
    CHILD Ref<Node> btnBoZhong;
    CHILD Ref<Node> btnZhongZhi;
    CHILD Ref<Node> btnShouHuo;
    CHILD Ref<Node> btnAddSpeed;
    CHILD Ref<Node> groupInfo;
    CHILD Ref<Node> groupKeZhongZhi;
    CHILD Ref<Node> groupKeShouHuo;
    CHILD Ref<Image> imgSeed;
    CHILDREN(10) RefList<Sprite> items;
    CHILDREN(10) RefList<Node> chooseItems;
    CHILD Ref<Node> tsEffect;

    static int GetItemIndex(int type);

    void OnCreate() override;
    void OnStart() override;
    void OnFrame() override;
    void Create();
    void ShowView();
    void ChangeBtnState();
    void UpdateOpenItem();
    void SelectItem(Value slot);
    void BtnClick(Ref<Node> clicked);
    Ref<StaticJiaYuanNongTianVo> GetStaticNongTianVo();
    Ref<List<int>> GetRewardType();
    /// It holds a wanted crop, or none of the wanted ones grows here.
    bool GetIfShuaXinTarget();
    void OnShuaXinConfirm(Value param = {});
    void EndChange(Value);
    int64_t EndTime();
    /// The crop as a reward.
    std::string Yield();

private:
    void ShowCrop();
    void Shuffle();
    void AskLevelUp();
    void LevelUp(Value);
    void OfferSeeds();
    void ChooseSeed(Value);
    void DeclineSeed(Value);
    void AskRefresh(Value);
    void AskPlant();
    void PlantWithEffect(Value);
    float WorkerBonus();
    void AskHarvest();
    void Harvest(Value);
    void SpeedUp(Value);
};
