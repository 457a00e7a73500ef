#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class RateBar;
class SceneLoading;

/// The loading screen. While the next scene is prepared it loads the tables, one a frame, fetches the blocked
/// words and switches, enters the world on the server and waits for the player's data.
class TEMPLATE("UI/LoadingPanel/LoadingPanel") LoadingPanel : public ListeningComponent {
public:
    CHILD Ref<RateBar> rateBar;
    CHILD Ref<Label> txtTip;
    CHILD Ref<Label> hint;     // something to know, another one each time
    CHILD Ref<Node> btnRetry;  // shown when the player's data does not come
    Ref<List<std::string>> dataUrl = NewList();
    RefList<Object> dataPool = NewList();  // the tables, side by side with their files
    int loadIndex = 0;
    Ref<SceneLoading> op;
    bool blStartPacketEnd = false;

    void OnStart() override;
    void OnDestroy() override;
    Task loadScene();
    void OnStartPacketEnd(Value message);
    /// While a loading screen still reads the tables, nobody else may enter the world: the models need them.
    static bool EntersWorldLater();
    void BtnClick(Ref<Node> clicked);

private:
    void ShowProgress(int progress);
    void ListTables();
    void LoadTable(int index);
    void TakeBlockedWords(const std::string& text);
    void TakeSwitches(const std::string& text);

    // The tables that an earlier loading screen did not get to. The pool hands its list out only once in a run.
    static Ref<List<std::string>> leftUrls;
    static RefList<Object> leftTables;
    static bool entersWorldLater;
};
