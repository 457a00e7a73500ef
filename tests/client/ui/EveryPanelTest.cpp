/*
 * Opens and closes the game's panels by their ids and reports whatever stays behind: nodes,
 * listeners, objects or other panels. TryApart forks a child that calls Try for one id after
 * another and writes a line for each into a pipe; the parent matches the lines to the ids by their
 * order. The other tests check the written templates for missing texts and stray references, and a
 * scene change for panels opened too late.
 */
#include "client/core/ListenerTables.h"
#include "client/core/forms/LanguageTool.h"
#include "client/core/forms/Tr.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/PanelTemplates.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/net/Loop.h"
#include "engine/storage/Files.h"
#include "tests/client/ui/PanelsTest.h"

#include <boost/asio/io_context.hpp>

#include <sys/wait.h>
#include <unistd.h>
#include <span>

/// Every panel that the game knows, with nothing locked.
class EveryPanelTest : public PanelsTest {
public:
    EveryPanelTest() {
        Resources::SetFolder(Engine::GetOptions().content);
        Data().zhuanShenModel->zhuanshen = 99;
        Data().fubenModel->openLevel = 9999;
    }

    // Probes four ranges of event ids, both ends included. A listener under an id outside them,
    // such as 10000, is not counted, so new ids may need a wider range here.
    static size_t Listeners() {
        size_t count = 0;
        for (auto [first, last] : {std::pair{1, 9999}, {100000, 101000}, {10000000, 10001000}, {100000000, 100001000}})
            for (int id = first; id <= last; ++id)
                if (auto functions = Events().dicArray->GetFunctions(id))
                    count += static_cast<size_t>(functions->length());
        return count;
    }
    // Counts components rather than nodes, so a component left on a surviving node shows up too.
    int Nodes() const { return panels->center->GetBelow<Component>()->Count(); }

    /// What is wrong after the panel was opened and closed; empty when all is as before.
    std::string Try(int id) {
        // The first time loads what stays loaded.
        std::string wrong = OpenAndClose(id);
        // Taken between the two runs, so that what the first one loaded for good is not held
        // against the panel. Only growth counts as a fault.
        int64_t objects = Object::LiveCount();
        if (wrong.empty()) wrong = OpenAndClose(id);
        return wrong.empty() && Object::LiveCount() > objects ? "leaves objects behind" : wrong;
    }

    std::string OpenAndClose(int id) {
        Random::Seed(1);  // a panel that picks its pictures by chance loads the same ones again
        size_t listeners = Listeners();
        int nodes = Nodes();
        // Held through the closing on purpose: a Ref tests false once its node is destroyed, so it
        // can tell below whether the panel lives on.
        Ref<Node> panel = panels->Create(id);
        if (!panel) return "does not open";
        if (!panels->HadOpenPanel(id)) return "is not found by its id";
        Frames(3);
        panels->Destroy(id);
        Seconds(1);
        panels->ClearMainUpPanel(0);  // what it opened beside itself
        Seconds(1);
        if (panel) return "lives on";
        // Only the first finding is returned; a panel that leaves nodes behind is not reported for
        // its listeners as well.
        if (!panels->goList->IsEmpty()) return "leaves panels open";
        if (Nodes() != nodes) return "leaves nodes behind";
        if (Listeners() != listeners) return "leaves listeners behind";
        return "";
    }

    /// In a process of its own, which tells of each panel as soon as it is done with it: a crash costs that panel and
    /// not the run. Returns how many panels were tried.
    size_t TryApart(std::span<const int> ids) {
        using Moment = boost::asio::execution_context;
        int ends[2];
        if (pipe(ends) != 0) throw std::runtime_error("no pipe");
        // Asio must be told before the fork and again on both sides after it, so that the child
        // gets descriptors of its own for the loop.
        Network::Loop().notify_fork(Moment::fork_prepare);
        pid_t child = fork();
        Network::Loop().notify_fork(child == 0 ? Moment::fork_child : Moment::fork_parent);
        if (child == 0) {
            for (int id : ids) {
                // A panel without faults still writes an empty line, since the parent counts lines
                // to know how far the child got.
                std::string line = Try(id) + "\n";
                if (write(ends[1], line.data(), line.size()) < 0) _exit(2);
            }
            // Leaves without running exit handlers or destructors, which belong to the parent's
            // copy of the test run.
            _exit(0);
        }
        // While the parent holds the writing end open, read would not report the end of the pipe
        // and the loop below would hang.
        close(ends[1]);
        std::string told;
        char part[4096];
        for (ssize_t length; (length = read(ends[0], part, sizeof part)) > 0;)
            told.append(part, static_cast<size_t>(length));
        close(ends[0]);
        int status = 0;
        // Waits only after the pipe is drained; a child blocked on a full pipe would otherwise
        // never end.
        waitpid(child, &status, 0);
        size_t done = 0;
        for (const std::string& wrong : Text::Lines(told)) {
            EXPECT_EQ(wrong, "") << ids[done] << " " << PanelTemplates::Path(ids[done]);
            ++done;
        }
        if (status == 0) {
            EXPECT_EQ(done, ids.size());
            return ids.size();
        }
        ADD_FAILURE() << ids[done] << " " << PanelTemplates::Path(ids[done]) << " crashes";
        // Steps over the panel that crashed: after four lines ids[4] is blamed, 5 is returned and
        // the next child starts with ids[5].
        return done + 1;
    }
};

TEST_F(EveryPanelTest, OpensAndClosesWithoutATrace) {
    std::vector<int> ids = PanelTemplates::All();
    ASSERT_GT(ids.size(), 400u);
    // An empty page without a panel, and the bar that belongs to the main screen.
    for (PANEL_ID apart : {PANEL_ID::AccountFindPanel, PANEL_ID::MainDownPanel})
        std::erase(ids, static_cast<int>(apart));
    // At least one id is dropped in each round, so the loop ends even if every panel crashes.
    for (std::span<const int> left(ids); !left.empty();) left = left.subspan(TryApart(left));
}

TEST_F(EveryPanelTest, WrittenTemplatesHaveAllThatTheirClassesAndLinesName) {
    int read = 0;
    for (const std::string& file : Files::List(Resources::Folder() + "/UI", Files::Depth::WholeTree)) {
        if (!file.ends_with(".ui")) continue;
        Ref<Template> written = Cast<Template>(Resources::Load("UI/" + file.substr(0, file.size() - 3)));
        ASSERT_TRUE(written) << file;
        // Looks at the template's own nodes, without making a copy.
        for (const Ref<LanguageTool>& text : *written->Original()->GetBelow<LanguageTool>())
            EXPECT_NE(Tr(text->id), "") << file << " " << text->id;
        ++read;
    }
    // Keeps the test from passing on an empty or wrong folder.
    EXPECT_GT(read, 80);
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(EveryPanelTest, WhatIsOpenedWhileTheSceneEndsEndsWithIt) {
    struct Opener : Component {
        // Points into the test, because the component itself is destroyed with the scene.
        Ref<Node>* result = nullptr;
        void OnDestroy() override {
            // The qualified name calls UIManager's own version, past any override.
            Panels().UIManager::CreateTipsPanel("too late", 0);
            Panels().CreatePaoMaDengPanel("too late");
            *result = Panels().Create(static_cast<int>(PANEL_ID::ConfirmPanel));
        }
    };
    Ref<Node> opened;
    Node::Make("opener")->Add<Opener>()->result = &opened;
    Frame::ChangeScene([] {});
    Frames(3);
    // Raw shows that a panel was really created, the false Ref that it was destroyed since; a null
    // result alone would prove nothing.
    EXPECT_TRUE(opened.Raw() && !opened);
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(EveryPanelTest, NoCopyRefersIntoItsTemplate) {
    Ref<Node> shelf = Node::Make("shelf");
    shelf->Active(false);
    int references = 0;
    for (const std::string& file : Files::List(Resources::Folder(), Files::Depth::WholeTree)) {
        if (!file.ends_with(".ui") || file.starts_with("blocks/")) continue;
        Ref<Node> copy = Cast<Template>(Resources::Load(file.substr(0, file.size() - 3)))->Instantiate(shelf);
        for (const Ref<Component>& component : *copy->GetBelow<Component>())
            for (const Field* field : component->GetType().LinkFields()) {
                Value held = field->kind->read(field->In(*component));
                // A single value is wrapped into a list of one, so both kinds of field go through
                // the same loop.
                Ref<ListBase> items = held.As<ListBase>() ? held.As<ListBase>() : Ref<ListBase>(Pack(held));
                for (int i = 0; i < items->Count(); ++i) {
                    // A link may hold a component or a node; a component is judged by its node.
                    // Empty links pass and are not counted.
                    Ref<Component> target = items->ValueAt(i).As<Component>();
                    Ref<Node> node = target ? target->GetNode() : items->ValueAt(i).As<Node>();
                    references += node != nullptr;
                    EXPECT_TRUE(!node || node->IsBelow(shelf)) << file << ": " << field->name;
                }
            }
    }
    EXPECT_GT(references, 100);
}
