#pragma once

#include "client/config/StaticPool.h"

/// One text of the game in the player's language.
class StaticStringVo : public Object {
public:
    COLUMN(0) std::string id;
    COLUMN(1) std::string str;
};

/// The texts that the player reads, by key. Of two lines with one key the later counts.
class StaticStringPool : public StaticPool {
public:
    Ref<MyDictionary<std::string, Ref<StaticStringVo>>> datapool =
        New<MyDictionary<std::string, Ref<StaticStringVo>>>();
    Ref<List<std::string>> missing = NewList();  // keys that were asked for in vain; each is told once

    /// The text with its line breaks, commas and quotes; empty for a key that the table lacks. Callers put values
    /// in place of its "^" marks.
    std::string GetStaticDataVo(std::string id);

protected:
    NOT_FOR_SCRIPTS void AddRow(const Cells& cells) override;

private:
    ListIndex<std::string> keys;
};
