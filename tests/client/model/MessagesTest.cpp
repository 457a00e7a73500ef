/*
 * Sends the messages listed in Messages through the pool: whole ones, ones with a single bad key,
 * and ones with long lists or extreme numbers. Send puts a good message behind each of them and
 * returns the first problem logged, so a test sees both whether the fault was noticed and whether
 * it cost more than its own message. Spoil produces the bad ones from a full message and descends
 * into its records; each level wraps the spoilt part into its parent again, so that a complete
 * message reaches the check.
 */
#include "client/config/StaticDataPool.h"
#include "client/net/Opcodes.h"
#include "client/ui/UIManager.h"
#include "engine/script/Scripts.h"
#include "tests/Thrown.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

#include <set>

namespace {
/// Sends each message through the pool as the network does it.
class MessagesTest : public ModelTest {
public:
    MessagesTest() {
        // No table has a row, and no panel opens.
        Scripts::Run("hotfix(UIManager, 'CreatePaoMaDengPanel', function() end)", "quiet");
        // Gives each table pool that is still unset an empty object, found by reflection, so a new
        // pool in StaticDataPool needs no change here. Fields without a target type, or whose type
        // has no make, are skipped.
        for (const Field& field : TypeOf<StaticDataPool>().Table()->fields) {
            const Type* type = field.kind->target;
            if (!type || !type->Table() || !type->Table()->make) continue;
            if (field.kind->read(field.In(*tables)).IsNone())
                field.kind->write(field.In(*tables), type->Table()->make());
        }
        data->staticServerListVo = game->serverVo;
    }
    /// What is logged for this message, together with a good one behind it that must get through.
    std::string Send(const Ref<Json>& message) {
        problems.clear();
        // Both texts go into one call. The good one carries a count that rises with each use, so
        // an index left over from an earlier message cannot pass for success.
        Receive({message->ToText(),
                 Messages::Make(Opcodes::RESPONSE_PACKET_INDEX, "{\"a\":" + std::to_string(++good) + "}")->ToText()});
        Object::FreeUnused();
        if (data->nowGetPacketIndex != good)
            ADD_FAILURE() << "the next message was lost after " << message->ToText().substr(0, 200);
        return problems.empty() ? "" : problems[0];
    }
    int good = 0;
};

Ref<Json> With(const Ref<Json>& message, const std::string& key, const Value& value) {
    // Copies by way of the text, so the full message stays unspoilt for the next key.
    Ref<Json> copy = Json::Parse(message->ToText());
    copy->Set(key, value);
    return copy;
}
Ref<Json> Without(const Ref<Json>& message, const std::string& key) {
    Ref<Json> copy = Json::MakeObject();
    for (int i = 0; i < message->Count(); ++i)
        if (message->KeyAt(i) != key) copy->Set(message->KeyAt(i), message->Get(message->KeyAt(i)));
    return copy;
}
bool IsList(const Messages::Key& key) { return key.type.find('*') != std::string::npos; }

/// A message with one bad key, what is wrong with it, and whether somebody must notice.
using Check = std::function<void(const Ref<Json>& message, const std::string& what, bool noticed)>;

/// Spoils each key of a record, and of the kinds of records inside it that were not seen yet.
void Spoil(const std::string& name, const Ref<Json>& record, std::set<std::string>& seen, const Check& check) {
    // The set is shared by all messages, so a record kind such as EquipVo is spoilt only in the
    // first place where it turns up. This also keeps the number of messages down.
    if (!seen.insert(name).second) return;
    for (const Messages::Key& key : Messages::KeysOf(name)) {
        std::string place = name + "." + key.name;
        check(Without(record, key.name), place + " missing", !key.optional);
        check(With(record, key.name, Value()), place + " null", !key.orNull && !key.anyKind);
        // A list gets a text and all else an empty list; the object and the fraction fit neither a
        // plain key nor a list. A record refuses the object too, because its required keys are
        // missing. For a d key 1.5 would be right, so it is left out.
        for (const Value& wrong :
             {IsList(key) ? Value("text") : Value(Json::MakeArray()), Value(Json::Parse("{\"x\":1}")), Value(1.5)})
            if (key.type != "d" || !wrong.Is<double>())
                check(With(record, key.name, wrong), place + " = " + wrong.ToText(), !key.anyKind);

        std::string type = key.type.substr(0, key.type.find('*'));
        if (IsList(key)) check(With(record, key.name, Json::Parse("[null]")), place + " = [null]", true);
        if (!Messages::IsRecord(type)) continue;
        Ref<Json> part = record->At(key.name);
        // Works on the first item of a list, which is there because Full puts entries into every
        // list.
        Spoil(type, IsList(key) ? part->At(0) : part, seen,
              [&](const Ref<Json>& spoilt, const std::string& what, bool noticed) {
                  if (!IsList(key)) return check(With(record, key.name, spoilt), what, noticed);
                  Ref<Json> items = Json::MakeArray();
                  // Only the first item is exchanged and the sound ones stay behind it, so a
                  // single bad entry must be enough to be noticed.
                  for (int i = 0; i < part->Count(); ++i) items->Add(i ? part->At(i) : spoilt);
                  check(With(record, key.name, items), what, noticed);
              });
    }
}
}

TEST_F(MessagesTest, WholeMessagesAreTaken) {
    for (int pd : Messages::All()) {
        if (pd == Opcodes::RESPONSE_GET_EQUIP_INFO) continue;  // opens a panel
        EXPECT_EQ(Send(Messages::Make(pd)), "") << pd;
        EXPECT_EQ(Send(Messages::Full(pd)), "") << pd;
        // The second time the ids are already known, so models that update an entry instead of
        // adding it take their other path.
        EXPECT_EQ(Send(Messages::Full(pd)), "") << pd << " for the second time";
    }
}

TEST_F(MessagesTest, BadKeysCostTheirMessageAlone) {
    Thrown::Expect("server message");
    std::set<std::string> seen;
    for (int pd : Messages::All()) {
        std::string name = std::to_string(pd);
        Spoil(name, Messages::Full(pd), seen, [&](const Ref<Json>& message, const std::string& what, bool noticed) {
            // A noticed fault must be logged with the number of its message. Where none is
            // expected, that number must not appear.
            EXPECT_EQ(Send(message).find(name) != std::string::npos, noticed) << what;
        });
    }
}

TEST_F(MessagesTest, ListsOfAnyLengthAndNumbersOfAnySize) {
    Thrown::Allow("server message");  // a message may be refused
    for (int pd : Messages::All()) {
        Ref<Json> message = Messages::Full(pd);
        std::string name = std::to_string(pd);
        for (const Messages::Key& key : Messages::KeysOf(name)) {
            if (IsList(key)) {
                Send(With(message, key.name, Json::MakeArray()));
                Ref<Json> item = message->At(key.name)->At(0), many = Json::MakeArray();
                for (int i = 0; i < 3000; ++i) many->Add(item->Own());
                Send(With(message, key.name, many));
            } else if (key.type == "i" || key.type == "l") {
                // Both number types get the limits of 32 bits, and l also those of 64 bits below.
                for (int number : {INT32_MIN, -1, 0, INT32_MAX}) Send(With(message, key.name, number));
            }
            if (key.type == "l")
                for (int64_t number : {INT64_MIN, INT64_MAX}) Send(With(message, key.name, number));
            // Whatever the extreme values left in the models, the full message must go through
            // again without a complaint that names it.
            EXPECT_EQ(Send(message).find(name), std::string::npos) << name << ": a sound one after such a " << key.name;
        }
    }
}
