/*
 * Sets an attribute from values in hand, without a message.
 */
#include "client/model/AttributeVo.h"

void AttributeVo::ParseValue(int logic, float value) {
    attLogic = logic;
    attValue = value;
}
