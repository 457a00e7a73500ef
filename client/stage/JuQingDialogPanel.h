#pragma once

#include "client/ui/BasePanel.h"

class JuQingDialogCell;
class StaticGuanKaJuQingVo;
class StaticJuQingDialogVo;

/// Plays a story line by line: after a won stage, when a feature opens, or again in the story review.
class TEMPLATE("UI/JuQingPanel/JuQingDialogPanel/JuQingDialogPanel") JuQingDialogPanel : public BasePanel {
public:
    CHILD Ref<JuQingDialogCell> nowCell;
    CHILD Ref<Node> btnSkip;
    Ref<StaticGuanKaJuQingVo> staticVo; // none until a story was given
    int ind = 0;                        // of the next line
    bool ifHuiGu = false;               // in the story review
    int huiGuLevel = 0;
    Ref<List<Ref<StaticGuanKaJuQingVo>>> arr; // review: what is still to play; an empty entry is a stage's closing text

    void OnStart() override;
    void Remove() override;

    void CreateGuanKa(Ref<StaticGuanKaJuQingVo> story);
    /// A feature's opening story; the server is told that it was seen.
    void Create(Ref<StaticJuQingDialogVo> story);
    void CreateHuiGu(Ref<List<Ref<StaticGuanKaJuQingVo>>> stories, int level);
    void Show() override;
    void Show(Value);
    void ShowHuiGu(Value);
    void BtnClick(Ref<Node> clicked);
};
