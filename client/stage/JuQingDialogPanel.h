#pragma once

#include "client/ui/BasePanel.h"

class JuQingDialogCell;
class StaticGuanKaJuQingVo;
class StaticJuQingDialogVo;

/// Plays one story line by line: that of a stage, of a feature that opens, or of the game's beginning. It keeps the
/// first story that it is given. In a review each story gets a panel of its own.
class PANEL(JuQingDialogPanel, "UI/JuQingPanel/JuQingDialogPanel/JuQingDialogPanel") JuQingDialogPanel
    : public BasePanel {
public:
    CHILD Ref<JuQingDialogCell> nowCell;
    CHILD Ref<Node> btnSkip;
    Ref<StaticGuanKaJuQingVo> staticVo;  // none until a story was given
    int ind = 0;                         // of the next line

    // A review. `arr` holds what is left of it, from this panel's story on; an empty entry is the text that tells of
    // clearing the stage `huiGuLevel`.
    bool ifHuiGu = false;
    int huiGuLevel = 0;
    RefList<StaticGuanKaJuQingVo> arr = NewList();

    /// A stage's story, or the opening one.
    void CreateGuanKa(Ref<StaticGuanKaJuQingVo> story);
    /// A feature's story. It counts as seen from now on.
    void Create(Ref<StaticJuQingDialogVo> story);
    /// Plays each of the stories once, and before the last the text of that stage.
    void CreateHuiGu(RefList<StaticGuanKaJuQingVo> stories, int level);
    /// The next line, or the end.
    void Show() override;
    void ShowHuiGu();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void RemovePanel() override;
    void Remove() override;

private:
    void OnNext(Value);
    bool ShowNextLine();
    void Review(RefList<StaticGuanKaJuQingVo> entries, int level);
    void ShowClearText();

    bool closed = false;  // by the player or the story's end, not with the scene
};
