#include "client/core/forms/Tr.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticStringPool.h"

std::string Tr(const std::string& key) { return StaticDataPool::instance->staticStringPool->GetStaticDataVo(key); }

std::string Tr(const std::string& key, const std::string& value) { return Text::Replace(Tr(key), "^", value); }
