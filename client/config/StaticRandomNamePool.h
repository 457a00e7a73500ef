#pragma once

#include "client/config/StaticPool.h"

/// Words that make names for new players.
class StaticRandomNamePool : public StaticPool {
public:
    Ref<List<std::string>> xingrongci = New<List<std::string>>();  // first parts
    Ref<List<std::string>> names = New<List<std::string>>();

    std::string GetName();

protected:
    void AddRow(const Cells& cells) override;
};
