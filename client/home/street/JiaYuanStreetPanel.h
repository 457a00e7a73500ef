/*
 * Declares the panel that shows one block and the bar for one entry in its list of streets. A
 * clicked bar sends its street's id as an event; the panel keeps it as the target of the next
 * request and fills its cells when a block arrives. The two static functions let bars and plot
 * cells work without a reference to the panel.
 */
#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class InputField;
class JiaYuanStreetCell;

/// A street in the list of streets.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanStreetPanel/JiaYuanStreetNameBar") JiaYuanStreetNameBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtName;
    int id = 0;

    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};

/// One block of a street with its six plots, and the search for another.
class PANEL(JiaYuanStreetPanel, "UI/JiaYuanPanel/JiaYuanStreetPanel/JiaYuanStreetPanel") JiaYuanStreetPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtStreetName;
    CHILD Ref<Label> txtBlock;
    CHILD Ref<Node> groupStreetName;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnStreetName;
    CHILD Ref<Node> btnCloseScroller;
    CHILD Ref<InputField> inputBlock;
    CHILD Ref<Node> btnGo;
    CHILD Ref<Node> btnGoEmpty;
    // A cell's place in this list, 0 to 5, is the position of its plot in the block.
    CHILDREN(6) RefList<JiaYuanStreetCell> streetCell;
    CHILD Ref<Node> notchField;
    int nowStreetIndex = 0;  // where the next search goes

    static std::string GetStreetName(int index);
    static void AskForOwnBlock();

    void OnStart() override;
    void ShowView(Value message);
    void ResetToBeginning();
    void BtnClick(Ref<Node> clicked);

private:
    void AskForFirstBlock();
    void OnLinked(Value);
    void ChooseStreet(Value index);
    void Search();

    // Set by the first block and not cleared again; until then a new link repeats the first
    // request.
    bool shown = false;
};
