/*
 * Builds one packet for each operation of each request type, found by walking the type tables, and
 * sends it to the sandbox. The test passes when the game server has noted no problem, so a newly
 * declared request is covered without a change here.
 */
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "sandbox/Sandbox.h"
#include "tests/PlayerTest.h"

#include <set>

/// Scripts may send any request, with any operation that its class names. What makes no sense is refused, never left
/// unanswered.
class EveryRequestTest : public PlayerTest {
public:
    static std::set<int> Operations(const Type& type) {
        std::set<int> operations;
        for (const StaticField& constant : type.Table()->statics)
            if (constant.constant && !std::string_view(constant.name).starts_with("ID_"))  // of formations
                operations.insert(constant.kind->read(constant.address).Convert<int>());
        return operations;
    }
    // The first field with one of these names; null means that the request has no operation and is
    // sent once, as it is made.
    static const Field* OperationKey(const Type& type) {
        for (const Field& field : type.Table()->fields)
            for (std::string_view name : {"operate", "oprate", "rankId"})
                if (field.name == name) return &field;
        return nullptr;
    }
};

TEST_F(EveryRequestTest, IsAnswered) {
    LetSandboxAnswer();
    int sent = 0;
    for (const Type* type : Type::All()) {
        if (!type->Table() || !type->Table()->make || type->Base() != &TypeOf<BasePacket>()) continue;
        const Field* key = OperationKey(*type);
        // The 0 merely gives one pass and is not written. A type that has a key but no constants
        // gets no pass at all.
        for (int operation : key ? Operations(*type) : std::set{0}) {
            Ref<BasePacket> packet = Cast<BasePacket>(type->Table()->make());
            // The number belongs to the type, so its other operations can be left out too.
            if (packet->pktId <= Opcodes::REQUEST_LOGIN_WORLD) break;  // the way in
            if (key) key->kind->write(key->In(*packet), operation);
            GameMain::Send(packet);
            Frames();
            ++sent;
        }
    }
    // Keeps the test from passing because the filters above let too few types through.
    EXPECT_GT(sent, 200);
    EXPECT_EQ(Text::Join(game.servers->game->problems, "\n"), "");
}
