#include "engine/reflect/Tables.h"
#include "tests/GameTest.h"

#include <bit>

namespace {
using Nodes = Ref<List<Ref<Node>>>;

struct State : Object {
    Ref<List<int>> numbers = New<List<int>>();
};

/// Has a field of each kind that a copy must not share.
struct Holder : Component {
    Ref<Node> strong;
    Weak<Node> weak;
    Value value;
    Ref<List<Nodes>> rows = New<List<Nodes>>();
    Ref<MyDictionary<int, Nodes>> groups = New<MyDictionary<int, Nodes>>();
    Ref<State> state = New<State>();
};

// The build writes no type tables for the classes of tests.
template <class C, class T>
Field FieldOf(T C::*member, Field::Links links, Ref<Object> (*clone)(const Object&) = nullptr) {
    auto offset = static_cast<uint32_t>(std::bit_cast<std::ptrdiff_t>(member));
    return {"", offset, &detail::KindFor<T>::kind, Field::Fill::ByCode, links, 0, clone};
}
using Links = Field::Links;
const Field stateFields[] = {FieldOf(&State::numbers, Links::PlainList)};
const Field holderFields[] = {
    FieldOf(&Holder::strong, Links::One),        FieldOf(&Holder::weak, Links::Indirect),
    FieldOf(&Holder::value, Links::Indirect),    FieldOf(&Holder::rows, Links::PlainList),
    FieldOf(&Holder::groups, Links::Dictionary), FieldOf(&Holder::state, Links::Owned, &detail::Clone<Ref<State>>)};
const TypeTable stateTable{.name = "CopyTestState", .base = &TypeOf<Object>(), .fields = stateFields};
const TypeTable holderTable{.name = "CopyTestHolder", .base = &TypeOf<Component>(), .fields = holderFields};
const bool registered = Type::Register(TypeOf<State>(), stateTable) && Type::Register(TypeOf<Holder>(), holderTable);
}

TEST_F(GameTest, ACopyRefersToItsOwnNodesWhereverTheyStand) {
    Node::Make("outside");
    for (const char* name : {"root", "before", "own", "after", "outside"}) {
        Ref<Node> root = Node::Make("root");
        for (const char* child : {"before", "own", "after"}) Node::Make(child, root);
        auto find = [&](const Ref<Node>& tree) {
            if (tree->Name() == name) return tree;
            return tree->Find(name) ? tree->Find(name) : Frame::SceneRoot()->Find(name);
        };
        Ref<Holder> original = root->Find("own")->Add<Holder>();
        original->value = original->weak = original->strong = find(root);
        original->rows->Add(New<List<Ref<Node>>>(std::initializer_list<Ref<Node>>{find(root)}));
        original->groups->Set(1, original->rows->First());

        for (const Ref<Node>& tree : {Node::Copy(root, nullptr), Node::Copy(root, nullptr), root}) {
            Ref<Holder> holder = tree->GetFirstBelow<Holder>();
            for (const Ref<Node>& held : {holder->strong, holder->weak.Lock(), holder->value.As<Node>(),
                                          holder->rows->First()->First(), holder->groups->Get(1)->First()})
                EXPECT_TRUE(held == find(tree)) << name;
        }
    }
}

TEST_F(GameTest, ACopyHasItsOwnRecord) {
    Ref<Holder> original = Node::Make("original")->Add<Holder>();
    original->state->numbers->Add(1);
    Ref<Holder> copy = Node::Copy(original->GetNode(), nullptr)->Get<Holder>();
    copy->state->numbers->Add(2);
    EXPECT_EQ(original->state->numbers->Count(), 1);
    EXPECT_EQ(copy->state->numbers->Count(), 2);
}
