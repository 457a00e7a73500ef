#pragma once

#include "client/net/BasePacket.h"

/// Reads, claims and deletes mails.
class EmailPacket : public BasePacket {
public:
    EmailPacket() : BasePacket(Opcodes::REQUEST_EMAIL) {}

    static constexpr int READ = 1;
    static constexpr int GetReward = 2;
    static constexpr int DELETE = 3;
    static constexpr int SENDEMAIL = 4;

    int operate = 0;
    int id = 0;
    std::string targetName;
    std::string title;
    std::string content;
};
