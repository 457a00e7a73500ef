#pragma once

#include "client/config/StaticEquipPool.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "tests/PlayerTest.h"

/// A player of level 24 with every equipment feature open, whose bag is empty and whose heroes wear nothing.
class EquipTest : public PlayerTest {
public:
    // Of grade 20 and no suit. The last digit is the quality.
    static constexpr int Helmet = 11020101, Coat = 11020201, Sword = 11020701, Book = 11020801, Greatsword = 11020901;
    // Of one suit.
    static constexpr int SuitHood = 11700601, SuitRobe = 11700602, SuitBlade = 11700607, SuitLantern = 11700608;

    EquipTest() : PlayerTest("smith") { Bag()->Clear(); }

    static RefList<EquipVo> Bag() { return Data().equipModel->items; }
    static Ref<HeroVo> MainRole() { return Data().heroModel->GetMainRole(); }

    /// A piece as the server writes it, with one attribute.
    static std::string Record(int index, int templateId, int attribute = 6, int value = 100, bool locked = false) {
        return FillMarks(R"({"a":^1,"b":^2,"suo":^3,"c":0,"d":0,"e":0,"f":0,"g":0,"h":0,"atts":[{"l":^4,"v":^5}]})",
                         {index, templateId, locked ? "true" : "false", attribute, value});
    }
    /// Into the bag, without telling anybody.
    static Ref<EquipVo> Put(int index, int templateId, int attribute = 6, int value = 100) {
        Ref<EquipVo> piece = New<EquipVo>();
        piece->Update(Json::Parse(Record(index, templateId, attribute, value)));
        Bag()->Add(piece);
        return piece;
    }
    void ReceivePieces(const std::string& records) {
        Receive(Opcodes::RESPONSE_EQUIP, R"("a":1,"b":[)" + records + "]");
    }
    void ReceiveRemoval(const std::string& records) {
        Receive(Opcodes::RESPONSE_EQUIP, R"("a":2,"b":[)" + records + "]");
    }

    static std::string IndexesOf(const RefList<EquipVo>& pieces) {
        std::vector<std::string> indexes;
        for (const Ref<EquipVo>& piece : *pieces) indexes.push_back(Number::ToText(piece->index));
        return Text::Join(indexes, ",");
    }
};
