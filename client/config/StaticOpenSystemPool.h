#pragma once

#include "client/config/StaticGuanKaPool.h"

/// What is told when a feature opens for the first time: a notice and a dialogue. `systemId` is the feature's panel.
class StaticJuQingDialogVo : public StaticGuanKaJuQingVo {
public:
    COLUMN(1, Cell::Escaped{",\""}) std::string panelDesc;
};

/// The stories of newly opened features; -1 opens the game itself.
class StaticOpenSystemPool : public TablePool<StaticJuQingDialogVo> {
public:
    Ref<StaticJuQingDialogVo> GetStaticDataVo(int panelId);

protected:
    NOT_FOR_SCRIPTS void AddRow(const Cells& cells) override;
};
