#pragma once

#include "engine/prelude.h"

class ShenQiVo;
class StaticShenQiShuXingVo;
class StaticShenQiVo;

/// What the artifact screens share: the opening rule, requests and the texts of table rows.
class Artifacts {
public:
    static constexpr int MainForms = 3;  // the ids up to here are the main character's

    /// A hero's artifact or a main one; none when it is not owned.
    static Ref<ShenQiVo> Owned(int id);
    /// Whether this hero's artifact is activated. For the main character: whether one is in use.
    static bool IsActive(int templateId);
    /// Opens the artifact, or the tasks that activate it.
    static void Open(int templateId);
    /// Of the task that runs.
    static bool TasksDone();
    /// Whether sleeping artifacts are marked: not while another one is being worked on.
    static bool Waits();

    static void ShowPicture(Ref<StaticShenQiVo> row, Ref<Image> image);
    static void ShowSkill(Ref<StaticShenQiVo> row, int level, Ref<Image> icon, Ref<Label> text);
    /// With the escaped commas of the tables put right.
    static std::string Plain(std::string text);
    static void OpenInfo(Ref<StaticShenQiVo> row);
    static void OpenHeroType(int templateId);
    /// The name of a hero's artifact task for analytics; empty for an unknown hero.
    static std::string QuestName(int templateId);
};

/// What a set bonus asks for: so many slots of one kind at a level.
struct ArtifactBonusNeed {
    explicit ArtifactBonusNeed(const Ref<StaticShenQiShuXingVo>& row);
    bool MetBy(const Ref<ShenQiVo>& artifact) const;

    int kind = 0;
    int level = 0;
    int slots = 0;
};
