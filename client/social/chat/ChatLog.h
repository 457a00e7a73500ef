#pragma once

#include "client/core/ListeningComponent.h"

class ChatVo;

/// Records the world channel and writes it into a file when it is full or when asked to. It stands below the
/// application's root, so it outlasts every scene.
class ChatLog : public ListeningComponent {
public:
    // Side by side: the messages, and the server's time when each came.
    RefList<ChatVo> world = NewList();
    Ref<List<int64_t>> time = NewList();

    /// Where all logs go.
    static std::string Folder();
    void UpdateChat(Value message);
    /// Writes the file and empties the log.
    void BtnClick(Value);
    std::string GetChatString();

    void OnStart() override;
};
