/*
 * Loads the chest table and keeps its first row at hand in `vo`.
 */
#include "client/config/StaticWeiMianZhanJiFenPool.h"

void StaticWeiMianZhanJiFenPool::AddData(Ref<List<std::string>> lines) {
    TablePool::AddData(lines);
    // Must follow the base call, which reads the rows.
    vo = First();
}
