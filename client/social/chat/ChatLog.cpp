/*
 * Collects world messages from chat responses together with their time of arrival, and writes them
 * out as one text file. This happens on SaveChatLog or once the list grows past its limit, and
 * both lists start anew afterwards.
 */
#include "client/social/chat/ChatLog.h"

#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/update/PackageCopyTool.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
constexpr int MostMessages = 500;
}

void ChatLog::OnStart() {
    listening.Add(GameEventTypeDefine::SaveChatLog, Bind(this, &ChatLog::BtnClick));
    listening.Add(Opcodes::RESPONSE_CHAT, Bind(this, &ChatLog::UpdateChat));
}

std::string ChatLog::Folder() { return PackageCopyTool::GetPersistentPathForIO(); }

void ChatLog::UpdateChat(Value message) {
    Ref<ChatVo> chat = New<ChatVo>();
    chat->Update(message.As<Json>());
    // Messages of other channels must not get in: the two lists grow together, and GetChatString
    // pairs them by index.
    if (chat->chanel != ChatDefine::WORLD) return;
    world->Add(chat);
    time->Add(Data().GetServerTime());
    // The 501st message sets off the writing and is itself still part of that file.
    if (world->Count() > MostMessages) BtnClick({});
}

void ChatLog::BtnClick(Value) {
    // The server's time in the name sets the files apart. The text is built before the lists are
    // cleared, and an empty log gives an empty text.
    Tools::CreateFile(Folder(), "chatlog" + std::to_string(Data().GetServerTime()) + ".txt", GetChatString());
    world->Clear();
    time->Clear();
}

std::string ChatLog::GetChatString() {
    std::string text;
    for (int i = 0; i < world->Count(); ++i) {
        Ref<MyDateTime> at = MyDateTime::OfServer(time->At(i));
        Ref<ChatVo> chat = world->At(i);
        text += FillMarks("^1年^2月^3日^4:^5:^6  ^7(^8):^9\r\n",
                          {at->Year(), at->Month(), at->Day(), at->Hour(), at->_minute, at->_seconds, chat->roleName,
                           chat->roleId, chat->msg});
    }
    return text;
}
