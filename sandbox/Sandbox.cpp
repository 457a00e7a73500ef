#include "sandbox/Sandbox.h"

#include "engine/base/Text.h"

Sandbox::Sandbox(Options options)
    : game(New<GameServer>(options.content + "/server", options.storage + "/players.json", options.keySalt)),
      login(New<LoginServer>(options.storage + "/accounts.json", options.keySalt)),
      options_(std::move(options)),
      server_(New<LocalServer>(options_.port)) {
    server_->onRequest = [this](ServerRequest request) { return Answer(request); };
    server_->onSession = [this](Ref<ServerSession> session) { game->Open(session); };
}

ServerAnswer Sandbox::Answer(const ServerRequest& request) {
    if (request.path.rfind("/login", 0) == 0) return login->Answer(request);
    if (request.path.rfind("/publisher", 0) == 0) return {.body = "{\"status\":\"1\"}"};
    return UpdateFile(request.path.substr(1));
}

/// The update tree has a folder for each platform and version; small texts that are alike for all of them stand once in
/// "server/web". "$port" in those is the port of this server. All platforms play on the same game servers.
ServerAnswer Sandbox::UpdateFile(const std::string& path) const {
    std::string inside = path.substr(path.find('/') + 1);
    ServerAnswer file = LocalServer::File(options_.content + "/update", inside);
    if (file.status == 200) return file;
    std::string name = inside.substr(inside.rfind('/') + 1);
    if (name.rfind("ServerList_", 0) == 0) name = "ServerList" + name.substr(name.rfind('_'));
    ServerAnswer text = LocalServer::File(options_.content + "/server/web", name);
    if (text.status == 200) text.body = Text::Replace(text.body, "$port", std::to_string(Port()));
    return text;
}
