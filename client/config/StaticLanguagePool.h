#pragma once

#include "client/config/StaticPool.h"

/// A language that the player can choose.
class StaticLanguageVo : public Object {
public:
    COLUMN(0) int id = 0;  // a `LanguageDefine`
    COLUMN(1) std::string languageName;
    COLUMN(2) std::string downloadTag;  // names the package set of the language
    COLUMN(4) int chatChannelId = 0;
};

/// The languages of the game.
class StaticLanguagePool : public TablePool<StaticLanguageVo> {
public:
    Ref<StaticLanguageVo> GetStaticDataVo(int id);
};
