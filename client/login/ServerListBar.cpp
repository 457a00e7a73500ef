#include "client/login/ServerListBar.h"

#include "client/login/ServerListCell.h"

void ServerListBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    Ref<List<Ref<List<Value>>>> cells = data.Get<Ref<List<Ref<List<Value>>>>>();
    cell0->Create(cells->At(0));
    cell1->Create(cells->At(1));
}
