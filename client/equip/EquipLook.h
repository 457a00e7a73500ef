#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroVo;
class StaticEquipVo;

/// What all views of equipment draw alike. A row that is none stands for an empty place.
class EquipLook {
public:
    /// A piece's row. None for no piece, and, with a line in the log, for one that the table lacks.
    static Ref<StaticEquipVo> RowOf(Ref<EquipVo> piece);
    /// "+7"; empty for no piece.
    static std::string StrengthText(Ref<EquipVo> piece);

    /// "Hood (Helmet)".
    static std::string NameAndSlot(Ref<StaticEquipVo> row);

    static void ShowIcon(Ref<Image> icon, Ref<StaticEquipVo> row);
    // These hide their widget in an empty place.
    /// "R.20".
    static void ShowGrade(Ref<Label> label, Ref<StaticEquipVo> row);
    static void ShowFrame(Ref<Sprite> frame, Ref<StaticEquipVo> row);
    static void ShowRebirth(Ref<Image> badge, Ref<StaticEquipVo> row);

    /// How the names of the frames around a hero's slot begin; empty for an unknown slot.
    static std::string SlotFramePrefix(int slot);
    /// An unknown quality leaves the frame as it is.
    static void ShowSlotFrame(Ref<Sprite> frame, std::string prefix, Ref<StaticEquipVo> row);

    /// A copy of an icon flies between two places in the world.
    static void Fly(Ref<Node> parent, Ref<Picture> icon, Vector3 from, Vector3 to);
    static void PlayStrengthening(Ref<Node> place);
    /// The role's name for the main character.
    static std::string WearerName(Ref<HeroVo> hero);
    /// A loadout's name as plain text; the server's default names in the player's language.
    static std::string PageName(std::string stored);
};
