#pragma once

#include "tests/client/login/StartTest.h"

/// A player on the way from the start screen into the game and back. Nothing is called that a finger cannot reach.
class RoadTest : public StartTest {
public:
    enum class Account { Visitor, OwnName, Phone, OtherApp, Publisher };

    /// From the start screen to the button that enters the game.
    void LogIn(Account kind, const std::string& name = "ann");
    void TypeAccount(const std::string& name, const std::string& password);
    /// Fills the form that makes a phone's number the account's name.
    void TypePhone(const std::string& phone);
    /// Over the loading screen into the main scene.
    void Enter();
    bool Arrives();
    /// Answers the question of the main scene for a new role.
    void Name(const std::string& name);
    /// Back on the start screen, with its notice closed.
    void AwaitStartScreen();

    /// Where the game still holds this text, among all that can be reached from its classes; empty when nowhere.
    static std::string Trace(const std::string& text);
    static std::string RoleName();
};
