/*
 * Shares a row's two entries between its cells; a null entry hides its cell.
 */
#include "client/login/ServerListBar.h"

#include "client/login/ServerListCell.h"
void ServerListBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    RefList<List<Value>> cells = data.Get<RefList<List<Value>>>();
    cell0->Create(cells->At(0));
    cell1->Create(cells->At(1));
}
