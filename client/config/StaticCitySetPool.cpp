/*
 * Finds a province and its cities by name, and gathers the province names in table order.
 */
#include "client/config/StaticCitySetPool.h"

void StaticCitySetPool::AddRow(const Cells& cells) {
    TablePool::AddRow(cells);
    // The base call has to come first, since it appends the row whose name is taken here.
    cityname1->Add(datapool->Last()->name1);
}

Ref<StaticCitySetVo> StaticCitySetPool::GetStaticDataVo(std::string name1) {
    return First(&StaticCitySetVo::name1, name1);
}
