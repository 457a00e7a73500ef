/*
 * Reads numbers from a text by their place. The longer form lets its base take the first two and
 * adds the rest: "3|50|1|0.5" gives type 3, value 50, logic 1 and amount 0.5.
 */
#include "client/legacy/StaticEquipAttributeVo.h"

#include "client/config/CellForms.h"

StaticEquipAttributeVo::StaticEquipAttributeVo(std::string text)
    : type(Number::ParseInt(Cell::PieceOf(text, 0))), value(Number::ParseInt(Cell::PieceOf(text, 1))) {}

StaticEquipStrengVo::StaticEquipStrengVo(std::string text)
    : StaticEquipAttributeVo(text),
      logic(Number::ParseInt(Cell::PieceOf(text, 2))),
      logicValue(Number::ParseFloat(Cell::PieceOf(text, 3))) {}
