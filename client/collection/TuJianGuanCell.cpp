#include "client/collection/TuJianGuanCell.h"

#include "client/model/AttributeVo.h"

std::string TuJianGuanCell::GetAttribute(Ref<AttributeVo>, std::string prefix) {
    // TODO: append the suffix of the attribute's kind.
    return prefix;
}
