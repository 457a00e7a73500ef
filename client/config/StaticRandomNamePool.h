#pragma once

#include "client/config/StaticPool.h"

/// Words that make names for new players.
class StaticRandomNamePool : public StaticPool {
public:
    Ref<List<std::string>> xingrongci = NewList();  // first parts
    Ref<List<std::string>> names = NewList();

    std::string GetName();

protected:
    NOT_FOR_SCRIPTS void AddRow(const Cells& cells) override;
};
