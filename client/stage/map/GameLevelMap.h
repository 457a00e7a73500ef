#pragma once

#include "client/core/ListeningComponent.h"

class MapHeroCell;
class MapMoveComponent;
class StaticGameLevelVo;

/// The landscape on which the main formation walks towards a group of enemies. When they meet it asks the server for
/// the fight and stands still until that has been replayed. It walks on while the town is shown.
class GameLevelMap : public ListeningComponent {
public:
    // From far to near.
    CHILD Ref<MapMoveComponent> map0;
    CHILD Ref<MapMoveComponent> map1;
    CHILD Ref<MapMoveComponent> map2;
    CHILD Ref<Node> group1;  // the heroes
    CHILD Ref<Node> group2;  // the enemies
    CHILDREN(6) RefList<Node> pos1Rects = NewList();
    CHILDREN(6) RefList<Node> pos2Rects = NewList();
    RefList<MapHeroCell> pos1cells = NewList();
    RefList<MapHeroCell> pos2cells = NewList();

    RefList<StaticGameLevelVo> staticGameLevelVos;  // the groups that roam this stage
    Ref<StaticGameLevelVo> nowEnemy;
    std::string nowMapName;
    int speed = 200;  // of the enemies' approach
    int wid = 436;    // the groups meet at this distance
    bool mv = true;   // it walks
    bool bl = false;  // this meeting was counted already
    int renderQ = 0;

    /// Asks for a boss fight. Heroes that it brings are revealed only after its result.
    static void SendBossFight(int stage, std::string name);

    void StartMap(int renderQ);
    void StartMove(Value);
    /// Hides both groups too.
    void StopMove(Value);
    /// Takes over the current stage and picks the next group.
    void ShowView(Value);
    /// The same, and loads the landscape in any case.
    void Reset(Value);
    void UpdateVo(RefList<StaticGameLevelVo> rows, bool forced);
    /// Picks the next group by weight and puts it far ahead.
    void UpdateEnemy();
    void UpdateEnemyView();
    void UpdateMeView(Value);
    void UpdateFrame();
    void DestroyActive();

    void OnStart() override;
    void OnDestroy() override;

private:
    void Restart(Value);
    void LoadStage(bool forced);
    void Walk(bool walking);
    void Meet();
};
