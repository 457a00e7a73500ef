#pragma once

#include "client/net/BasePacket.h"

/// The first request of a connection: who plays.
class LoginPacket : public BasePacket {
public:
    LoginPacket();

    std::string userName;
    std::string passWord;
    int plat = 0;
    bool youke = false;  // a guest; found out while the request is written
    std::string idfa;    // the device
    std::string chanelId = "0";
    int year = 99;

    Ref<Json> GetData() override;
};

/// Enters the world after the login.
class LoginWorldPacket : public BasePacket {
public:
    SENT_AS(REQUEST_LOGIN_WORLD) LoginWorldPacket();
};

/// The heartbeat.
class HeatPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HEAT) HeatPacket();

    Ref<Json> GetData() override;
};

/// Makes the account's role.
class CreateRolePacket : public BasePacket {
public:
    SENT_AS(REQUEST_SELECT_ROLE) CreateRolePacket();

    std::string userName;  // the role's name
    int templateId = 1;
};
