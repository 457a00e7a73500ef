/*
 * Runs the servers of the game behind one port and sorts requests to them by path. The constructor
 * builds the game and login servers, then ties them together with callbacks: the login server
 * takes its time from the game and passes renames on to it. Answer tries the login, publisher,
 * control and pay addresses in turn, and whatever is left is looked up as a file of the update
 * tree.
 */
#include "sandbox/Sandbox.h"

#include "engine/base/Digest.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"

// Members are set up in the order of their declaration: the game and the login server read
// `options` before it is moved into `options_`, and the port is read from `options_` afterwards.
// Reordering the fields in the header would break this.
Sandbox::Sandbox(Options options)
    : secret(Digest::Sha256Hex(Random::SecureBytes(32))),
      game(New<GameServer>(options.content, options.storage, options.keySalt, options.situation)),
      login(New<LoginServer>(options.storage + "/accounts.json", options.keySalt)),
      options_(std::move(options)),
      server_(New<LocalServer>(options_.port)) {
    game->WebText("");  // looks the situation up
    login->now = [this] { return game->Now(); };
    login->onRename = [this](const std::string& visitor, const std::string& name) { game->Rename(visitor, name); };
    server_->onRequest = [this](ServerRequest request) { return Answer(request); };
    server_->onSession = [this](Ref<ServerSession> session) { game->Open(session); };
}

ServerAnswer Sandbox::Answer(const ServerRequest& request) {
    if (request.path.rfind("/login", 0) == 0) return login->Answer(request);
    if (request.path.rfind("/publisher", 0) == 0) return {.body = "{\"status\":\"1\"}"};
    if (request.path.starts_with("/control/")) return Control(request);
    for (const char* route : {"/wx", "/zfb", "/ziji", "/haiwai"})
        if (request.path == route) return Pay(request);
    // Drops the leading slash, as UpdateFile counts path parts from the first name.
    return UpdateFile(request.path.substr(1));
}

ServerAnswer Sandbox::Control(const ServerRequest& request) {
    // Comes before the path is looked at, so without the secret even an unknown control address
    // gives 403 and not 404.
    if (request.Field("secret") != secret) return {.status = 403};
    if (request.path == "/control/problems") {
        Ref<Json> problems = Json::MakeArray();
        for (const std::string& problem : game->problems) problems->Add(problem);
        return {.body = problems->ToText()};
    }
    if (request.path != "/control/run" || request.method != "POST") return {.status = 404};
    try {
        return {.body = game->Run(request.body)};
    } catch (const std::exception& error) {
        // An error in the Lua code reaches the caller as the text of a 500.
        return {.status = 500, .body = error.what()};
    }
}

ServerAnswer Sandbox::Pay(const ServerRequest& request) {
    const std::string outcome = game->Pay(request.Field("order"));
    // The request stays open without an answer, as with a pay server that hangs.
    if (outcome == "silent") return {.delay = ServerAnswer::never};
    return {.status = outcome == "credit" ? 200 : 402, .body = outcome};
}

/// The update tree has a folder for each platform and version; small texts that are alike for all of them stand once in
/// "server/web". "$port" in those is the port of this server. All platforms play on the same game servers.
ServerAnswer Sandbox::UpdateFile(const std::string& path) const {
    // Drops the first part: "update/playerX/a.txt" becomes "playerX/a.txt" and, below,
    // "playerTest/a.txt". Without a slash `find` gives npos, and adding 1 wraps to 0, so the whole
    // path stays.
    std::string inside = path.substr(path.find('/') + 1);
    // Only the test platform's tree is packed; it serves them all.
    if (inside.starts_with("player")) inside = "playerTest" + inside.substr(std::min(inside.find('/'), inside.size()));
    ServerAnswer file = LocalServer::File(options_.content + "/update", inside);
    if (file.status == 200) return file;
    std::string name = inside.substr(inside.rfind('/') + 1);
    // Keeps only the last mark: "ServerList_a_b.txt" is looked up as "ServerList_b.txt".
    if (name.rfind("ServerList_", 0) == 0) name = "ServerList" + name.substr(name.rfind('_'));
    // Texts that the game makes itself win over files of the same name in "server/web".
    if (auto text = game->WebText(name)) return {.body = *text};
    ServerAnswer text = LocalServer::File(options_.content + "/server/web", name);
    if (text.status == 200) text.body = Text::Replace(text.body, "$port", std::to_string(Port()));
    return text;
}
