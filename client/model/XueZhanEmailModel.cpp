/*
 * Takes one message in two passes, first the mail cells, then the totals.
 */
#include "client/model/XueZhanEmailModel.h"

#include "engine/reflect/Records.h"

void XueZhanEmailModel::Update(Ref<Json> message) {
    UpdateCells(message);
    ReadKeys(this, message);
}
