/*
 * Joins login name, server id and a word into a key; a server must have been chosen. For "ann" on
 * server 7 and the word "x", the first function gives "ann7x" and the second "7annx", so they are
 * not interchangeable.
 */
#include "client/core/PlayerKey.h"

#include "client/config/StaticServerListPool.h"
#include "client/prelude.h"

std::string PlayerKey(const std::string& word) {
    Ref<GameMain> game = GameMain::instance;
    return game->loginName + Number::ToText(game->serverVo->serverId) + word;
}

std::string ServerPlayerKey(const std::string& word) {
    Ref<GameMain> game = GameMain::instance;
    return Number::ToText(game->serverVo->serverId) + game->loginName + word;
}
