/*
 * Gives names to the numbers that tell attributes apart. The wording and name tables of AITool
 * list the same kinds as bare numbers, so a changed value here would part the two.
 */
#pragma once

/// Kinds of attributes.
class AttributeDefine {
public:
    static constexpr int liliang = 1;
    static constexpr int mingjie = 2;
    static constexpr int zhili = 3;
    static constexpr int tizi = 4;
    // Shares its display name with speed, 14, but is a kind of its own: on equipment only 14 grows
    // with strengthening.
    static constexpr int sudu = 5;
    static constexpr int hp = 6;
    static constexpr int attack_min = 7;
    static constexpr int attack_max = 8;
    static constexpr int skilllevel = 9;
    static constexpr int kangxing = 10;
    static constexpr int defence = 11;
    static constexpr int cri_percent = 12;
    // Some texts write this one with a percent sign and others without, as the wording table
    // decides.
    static constexpr int criDamage_percent = 13;
    static constexpr int speed = 14;
    static constexpr int pofang = 15;
    static constexpr int chuantou = 16;
    // On equipment this reads as a resistance, while a skill's text words the same number as
    // ignoring physical defence, in percent.
    static constexpr int yankang = 17;
    static constexpr int bingkang = 18;
    static constexpr int diankang = 19;
    static constexpr int guangkang = 20;
    static constexpr int ankang = 21;
    static constexpr int hp_percent = 22;
    static constexpr int attack_min_percent = 23;
    static constexpr int attack_max_percent = 24;
    static constexpr int skilllevel_percent = 25;
    static constexpr int shifalv_percent = 26;
    static constexpr int phy_damage_percent = 27;
    static constexpr int skill_damage_percent = 28;
    static constexpr int buffTime = 29;
    static constexpr int buffeft_percent = 30;
    static constexpr int debuffeft_percent = 31;
    static constexpr int recover_percent = 32;
    static constexpr int drop_percent = 33;
    static constexpr int attack_percent = 34;
    static constexpr int attack = 35;
    static constexpr int skill_defence = 36;
    static constexpr int cri_kang = 37;
    static constexpr int renxing = 38;
};
