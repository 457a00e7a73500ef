/*
 * Fills the table first, so that vo can then keep its first row.
 */
#include "client/config/StaticZhenYingZhanJiFenPool.h"

void StaticZhenYingZhanJiFenPool::AddData(Ref<List<std::string>> lines) {
    TablePool::AddData(lines);
    vo = First();
}
