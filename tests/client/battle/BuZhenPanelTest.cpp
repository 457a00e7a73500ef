#include "client/battle/BuZhenPanel.h"

#include "client/battle/BuZhenCell.h"
#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BuZhenVo.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/net/ShopPackets.h"
#include "engine/assets/Resources.h"
#include "engine/script/Scripts.h"
#include "tests/client/ui/PanelsTest.h"

/// The formation with the main role and two heroes in it, and one who waits.
class BuZhenPanelTest : public PanelsTest {
public:
    BuZhenPanelTest() {
        Resources::SetFolder(Engine::GetOptions().content);
        Ref<StaticHeroVo> row = New<StaticHeroVo>();
        row->templeteId = 7;
        row->icon = "hero00100";
        row->color = 5;
        Ref<StaticChuFaLiBaoVo> offer = New<StaticChuFaLiBaoVo>();
        offer->id = 9;
        offer->type = 3;
        StaticDataPool::instance->staticChuFaLiBaoPool = New<StaticChuFaLiBaoPool>();
        StaticDataPool::instance->staticChuFaLiBaoPool->datapool->Add(offer);
        StaticDataPool::instance->staticHeroPool = New<StaticHeroPool>();
        StaticDataPool::instance->staticHeroPool->datapool->Add(row);
        for (int index = 1; index <= 4; ++index) {
            Ref<HeroVo> hero = New<HeroVo>();
            hero->index = index;
            hero->templateId = 7;
            hero->isMainRole = index == 1;
            DataPool::instance->heroModel->cells->Add(hero);
        }
        Scripts::Define("noteSent", [this](std::span<Value> arguments) {
            if (Ref<ChuFaLiBaoPacket> offer = arguments[0].As<ChuFaLiBaoPacket>()) {
                sent += "offer " + std::to_string(offer->id) + " ";
                return Value();
            }
            Ref<BuZhenPacket> pkt = arguments[0].As<BuZhenPacket>();
            sent += std::to_string(pkt->operate) + ":" + std::to_string(pkt->heroIndex) + ">" +
                    std::to_string(pkt->pos) + " ";
            return Value();
        });
        Scripts::Run("hotfix(GameMain, 'Send', function(pkt) noteSent(pkt) end)", "sent");
        panel = manager->Open<BuZhenPanel>(PANEL_ID::BuZhenPanel);
        panel->Create(0);
        Frames();
        Receive("[1,2,0,3,0,0]");
    }

    void Receive(const std::string& poses) {
        Ref<Json> message = Json::Parse("{\"buzhen\":" + poses + ",\"arys\":[]}");
        DataPool::instance->buzhenVo->Update(message);
        EventCenter::instance->CallEvent(Opcodes::RESPONSE_BUZHEN, message);
        Frames();
    }
    Ref<BuZhenCell> Cell(int pos) { return panel->heroCells->At(pos); }
    /// Drags one place onto another.
    void DragOnto(int from, int to, int frames = 20) {
        Drag(Cell(from)->GetNode(), (Cell(to)->GetNode()->Position() - Cell(from)->GetNode()->Position()).Flat(),
             frames);
        Frames();
    }
    std::string Sent() { return std::exchange(sent, ""); }
    std::string Shown() {
        std::string heroes;
        for (const Ref<BuZhenCell>& cell : *panel->heroCells)
            heroes += cell->heroView->Live() ? std::to_string(cell->nowHero->index) : "-";
        return heroes;
    }

    Ref<BuZhenPanel> panel;

private:
    std::string sent;
};

TEST_F(BuZhenPanelTest, HeroesAreSwappedByDragging) {
    EXPECT_EQ(Shown(), "12-3--");
    Vector3 home = Cell(1)->GetNode()->Position();
    DragOnto(1, 3);
    EXPECT_EQ(Sent(), "1:2>3 ");
    // The server decides: until it answers all stand where they stood.
    EXPECT_EQ(Cell(1)->GetNode()->Position(), home);
    EXPECT_EQ(Shown(), "12-3--");
    EXPECT_FALSE(Cell(1)->groupBtns->Active());
    Receive("[1,3,0,2,0,0]");
    EXPECT_EQ(Shown(), "13-2--");

    DragOnto(2, 0);  // nobody stands there
    Drag(Cell(0)->GetNode(), {0, -700}, 20);
    EXPECT_EQ(Sent(), "");
}

TEST_F(BuZhenPanelTest, AHeroOfTheListTakesThePlaceThatIsTouched) {
    auto choose = [&] {
        EventCenter::instance->CallEvent(GameEventTypeDefine::BuZhenShangZhen,
                                         DataPool::instance->heroModel->GetHero(4));
        Frames();
    };
    choose();
    Click(Cell(0)->GetNode());
    EXPECT_EQ(Sent(), "");  // the main role stays
    EXPECT_EQ(manager->told.size(), 1u);
    Click(Cell(4)->GetNode());
    EXPECT_EQ(Sent(), "1:4>4 offer 9 ");
    DataPool::instance->chuFaLiBaoModel->progressingIDs->Add(9);
    choose();
    Click(Cell(4)->GetNode());
    EXPECT_EQ(Sent(), "1:4>4 ");

    // Touches open the buttons again, those of one place at a time.
    Click(Cell(1)->GetNode());
    Click(Cell(3)->GetNode());
    EXPECT_FALSE(Cell(1)->groupBtns->Active());
    EXPECT_TRUE(Cell(3)->groupBtns->Active());
    Frames();
    Click(Cell(3)->btnXiaZhen);
    EXPECT_EQ(Sent(), "3:3>3 ");
}
