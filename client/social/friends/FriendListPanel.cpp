/*
 * Shows the friends in sorted order, with a battle row under one of them on demand. ShowBattle
 * sends a name search, and its answer triggers ShowView, which rebuilds the rows with the battle
 * row in place. HideBattle drops the flag and redraws. Each rebuild also writes the sorted order
 * back to the friend model.
 */
#include "client/social/friends/FriendListPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

#include <locale.h>
#include <tuple>
#include <unordered_map>

namespace {
/// Its bytes compare as the device's language sorts the text.
std::string SortKey(const std::string& text) {
    // Made once and kept for the life of the program. If the device's locale cannot be loaded, the
    // text itself serves as the key and names sort by their bytes.
    static const locale_t device = newlocale(LC_COLLATE_MASK, "", nullptr);
    if (!device) return text;
    // With size 0 the call writes nothing and returns the length needed, without the closing null.
    std::string key(strxfrm_l(nullptr, text.c_str(), 0, device), '\0');
    // The extra byte is for the closing null, which falls on the string's own terminator.
    strxfrm_l(key.data(), text.c_str(), key.size() + 1, device);
    return key;
}

/// A friend with what he is sorted by, worked out once.
struct Listed {
    Listed(std::string id, const Ref<FriendVo>& record) : id(std::move(id)), record(record) {
        if (!record) return;
        const std::string& name = record->name;
        // Smaller sorts first and false comes before true, so online friends lead. The minus puts
        // more rebirths first: 3 becomes -3, ahead of -1. Names compare without case, and the
        // exact name settles a tie.
        order = {false, !record->online, -record->zhuanshen, SortKey(Text::Lower(name)), SortKey(name)};
    }
    std::string id;
    Ref<FriendVo> record;
    // The leading true puts an id without a record behind every friend who has one.
    std::tuple<bool, bool, int, std::string, std::string> order{true, true, 0, "", ""};
};

std::vector<Listed> SortedFriends(const Ref<FriendModel>& model) {
    // The keys point into the records' own ids. The map also holds the records, which keeps those
    // ids alive while it is used.
    std::unordered_map<std::string_view, Ref<FriendVo>> records;
    for (const Ref<FriendVo>& record : *model->roles) records.emplace(record->roleId, record);
    std::vector<Listed> friends;
    for (const std::string& id : *model->friends)
        friends.emplace_back(id, records.contains(id) ? records[id] : nullptr);
    // Friends with equal keys, such as those without records, keep their former order.
    std::ranges::stable_sort(friends, {}, &Listed::order);
    return friends;
}
}

void FriendListPanel::OnCreate() {
    FriendPage::OnCreate();
    listening.Add(Opcodes::RESPONSE_FRIEND_FIND_IFNO, Bind(this, &FriendListPanel::ShowView));
    listening.Add(GameEventTypeDefine::FRIEND_Show_Up, Bind(this, &FriendListPanel::ShowBattle));
    listening.Add(GameEventTypeDefine::SCROLL_BAR_CLICK, Bind(this, &FriendListPanel::HideBattle));
}

void FriendListPanel::ShowView(Value) {
    if (!init) return;
    Ref<FriendModel> model = Data().friendModel;
    ListTool::Refill(myScroller, [&] {
        int position = 0;
        for (const Listed& one : SortedFriends(model)) {
            // Overwriting the model's list during the loop is possible because SortedFriends
            // returned copies of the ids.
            model->friends->At(position++) = one.id;
            myScroller->AddChild("UI/FriendPanel/FriendListBar", one.record);
            if (showBattle && one.record && one.id == model->roleInfo->roleId)
                myScroller->AddChild("UI/FriendPanel/FriendBattleBar", model->roleInfo);
        }
    });
    objEmpty->Active(model->friends->IsEmpty());
}

int FriendListPanel::SortFriend(std::string a, std::string b) {
    Listed first(a, Data().friendModel->GetRoleById(a)), second(b, Data().friendModel->GetRoleById(b));
    // Gives 1, 0 or -1: an online friend against an offline one is 0 - 1 = -1, so he comes first.
    return (first.order > second.order) - (first.order < second.order);
}

void FriendListPanel::ShowBattle(Value name) {
    if (!init) return;
    showBattle = true;
    Send<FriendPacket>(FriendPacket::FIND_FRINED, name);
}

void FriendListPanel::HideBattle(Value) {
    if (!init || !showBattle) return;
    showBattle = false;
    ShowView({});
}
