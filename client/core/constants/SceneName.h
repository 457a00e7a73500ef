/*
 * Collects scene names as compile-time texts. Each must match the name of its template, so the two
 * change together.
 */
#pragma once

/// The game's scenes: templates in "scenes/".
class SceneName {
public:
    static constexpr const char* StartScene = "StartScene";
    static constexpr const char* RestartScene = "RestartScene";  // after a logout
    static constexpr const char* PreLoadScene = "PreLoadScene";
    static constexpr const char* MainScene = "MainScene";
    static constexpr const char* BattleScene = "BattleScene";
    // The template's name lacks the ending that the constant has.
    static constexpr const char* CreateRoleScene = "CreateRole";
    static constexpr const char* BattleLoadScene = "BattleLoadScene";
    static constexpr const char* MovieScene = "MovieScene";
};
