/*
 * Checks HttpRequest against a LocalServer in the same process, as well as local files, timeouts
 * and requests that nobody holds any more. Get(), Head() and PostForm() return at once; limits and
 * the first byte are set on the request afterwards, and it gets on while the test polls, mostly
 * through Finish(). The fixture's server notes each request in asked and replies with answer,
 * which a test sets before it asks. A request that fails is Done() with an Error().
 */
#include "engine/net/HttpRequest.h"

#include "engine/base/Log.h"
#include "engine/storage/Files.h"
#include "sandbox/LocalServer.h"
#include "tests/Thrown.h"
#include "tests/engine/net/Polling.h"
#include "tests/engine/net/SilentNameServer.h"

#include <gtest/gtest.h>

#include <unistd.h>

#include <thread>

namespace {
/// A server that tells in the body what it was asked for, unless the test wants another answer.
class HttpRequestTest : public testing::Test {
protected:
    Ref<LocalServer> server = New<LocalServer>();
    // Needs the server, which is therefore declared above it: members are made in the order of
    // their declaration.
    std::string base = "http://" + server->Host();
    std::vector<ServerRequest> asked;
    ServerAnswer answer;

    void SetUp() override {
        server->onRequest = [this](ServerRequest request) {
            asked.push_back(request);
            return answer;
        };
    }

    // Returns the request even if it did not finish in time, so the caller's own checks still run
    // and say more.
    Ref<HttpRequest> Finish(Ref<HttpRequest> request) {
        EXPECT_TRUE(PollUntil([&] { return request->Done(); }));
        return request;
    }
};

/// A folder of its own, gone after the test.
struct TestFolder {
    // The process number keeps tests that run side by side apart. Within a process the path is the
    // same each time, so a folder must be removed before the next test uses it.
    std::string path = std::filesystem::temp_directory_path() / ("http-test-" + std::to_string(getpid()));
    ~TestFolder() { Files::RemoveTree(path); }
};
}

TEST_F(HttpRequestTest, ReadsAnyStatusWithItsBody) {
    // A 404 or 503 is an answer like any other and leaves Error() empty; that is kept for when no
    // whole answer came. The length counts bytes, not characters: the two Chinese ones take three
    // each, so this body has 10.
    for (int status : {200, 404, 503}) {
        answer = {.status = status, .body = "正文 " + std::to_string(status)};
        auto request = Finish(HttpRequest::Get(base + "/pbz.txt"));
        EXPECT_EQ(request->Error(), "");
        EXPECT_EQ(request->Status(), status);
        EXPECT_EQ(request->Body(), answer.body);
        EXPECT_EQ(request->ReceivedBytes(), static_cast<int64_t>(answer.body.size()));
    }
}

TEST_F(HttpRequestTest, AddressesArriveAsMeant) {
    // These are the characters that would otherwise end the value, split the query or be read as
    // an escape. The path goes in unescaped, and Get() has to see to it.
    const std::string name = "a&b=c 李#%?+_-/";
    Finish(HttpRequest::Get(base + "/更新 包/a.ab?name=" + HttpRequest::Encode(name) + "&x=1"));
    ASSERT_EQ(asked.size(), 1u);
    EXPECT_EQ(asked[0].path, "/更新 包/a.ab");
    EXPECT_EQ(asked[0].Field("name"), name);
    EXPECT_EQ(asked[0].Field("x"), "1");
    EXPECT_EQ(asked[0].Field("y"), "");
    EXPECT_EQ(HttpRequest::Encode("Role_09"), "Role_09");
    // A percent sign without two digits after it stays as it is.
    EXPECT_EQ(HttpRequest::Decode("100%"), "100%");
}

TEST_F(HttpRequestTest, PostsFieldsInOrder) {
    auto form = New<HttpRequest::Form>();
    form->Set("token", "x+y=&z");
    form->Set("game", "名 字");
    Finish(HttpRequest::PostForm(base + "/login", form));
    ASSERT_EQ(asked.size(), 1u);
    EXPECT_EQ(asked[0].method, "POST");
    EXPECT_EQ(asked[0].Field("token"), "x+y=&z");
    EXPECT_EQ(asked[0].Field("game"), "名 字");
    EXPECT_LT(asked[0].body.find("token"), asked[0].body.find("game"));
}

TEST_F(HttpRequestTest, FollowsRedirectsOnTheWebOnly) {
    TestFolder folder;
    Files::Write(folder.path + "/secret", "secret");
    // "/web" leads to another page, any other path to a local file. The same kind of address works
    // when the program asks for it itself, but a server must not be able to send it there.
    server->onRequest = [&](ServerRequest request) -> ServerAnswer {
        if (request.path == "/there") return {.body = "found"};
        std::string to = request.path == "/web" ? "/there" : "file://" + folder.path + "/secret";
        return {.status = 302, .headers = {{"Location", to}}};
    };
    EXPECT_EQ(Finish(HttpRequest::Get(base + "/web"))->Body(), "found");
    auto toFile = Finish(HttpRequest::Get(base + "/file"));
    EXPECT_NE(toFile->Error(), "");
    EXPECT_EQ(toFile->Body(), "");
}

TEST_F(HttpRequestTest, ReadsLocalFiles) {
    TestFolder folder;
    const std::string bytes("a\0b\r\n", 5);
    Files::Write(folder.path + "/包 50%#1.ab", bytes);
    // The percent sign and the hash belong to the file's name and are taken literally, while the
    // part from the question mark on is dropped. There is no HTTP status for a file, so it stays
    // 0.
    auto request = Finish(HttpRequest::Get("file://" + folder.path + "//包 50%#1.ab?version=7"));
    EXPECT_EQ(request->Error(), "");
    EXPECT_EQ(request->Status(), 0);
    EXPECT_EQ(request->Body(), bytes);
}

TEST_F(HttpRequestTest, SaysWhyNothingCame) {
    // Has to outlive the loop, as the first address uses its port.
    RefusingPort refusing;
    const std::string refused = "http://127.0.0.1:" + std::to_string(refusing.number);
    const std::string addresses[] = {refused, "file:///no/such/file", "ftp://127.0.0.1/a", "no address", ""};
    for (const std::string& address : addresses) {
        auto request = Finish(HttpRequest::Get(address));
        EXPECT_NE(request->Error(), "") << address;
        EXPECT_EQ(request->Status(), 0) << address;
        EXPECT_EQ(request->Body(), "") << address;
    }
}

TEST_F(HttpRequestTest, BigBodyArrivesWhole) {
    answer.body.resize(3'000'000, 'x');
    answer.body += "end";
    answer.bytesPerSecond = 10'000'000;  // each piece waits for a later poll, so progress shows on any machine
    auto request = HttpRequest::Get(base + "/big");
    int64_t half = 0;
    ASSERT_TRUE(PollUntil([&] {
        // Noted only while the request is running, so a value above 0 proves that progress could
        // be seen before the end.
        if (!request->Done()) half = request->ReceivedBytes();
        return request->Done();
    }));
    EXPECT_GT(half, 0);
    // Compared inside EXPECT_TRUE so that a failure does not print three million characters.
    EXPECT_TRUE(request->Body() == answer.body);
}

TEST_F(HttpRequestTest, TimeAsleepIsNoSilence) {
    answer = {.body = "late", .delay = 1.4f};
    auto request = HttpRequest::Get(base + "/a.ab");
    request->answerTimeout = 1;
    // The request has to be on its way before the sleep, or the wait for an answer would not have
    // begun.
    ASSERT_TRUE(PollUntil([&] { return !asked.empty(); }));
    // Nobody polls for 1.2 seconds, longer than the timeout of 1. That time must not count as
    // silence of the server, which answers about 0.2 seconds later.
    std::this_thread::sleep_for(std::chrono::milliseconds(1200));
    ASSERT_TRUE(PollUntil([&] { return request->Done(); }));
    // Joining both shows the error's text in the message if the request failed.
    EXPECT_EQ(request->Error() + request->Body(), "late");
}

TEST_F(HttpRequestTest, StalledTransferIsSeenAndAborted) {
    answer = {.body = std::string(1000, 'x'), .stopAfter = 100};
    auto request = HttpRequest::Get(base + "/a.ab");
    // The server announces 1000 bytes and stops after 100, so the request stays open until Abort()
    // ends it, at once and without another poll.
    ASSERT_TRUE(PollUntil([&] { return request->ReceivedBytes() == 100; }));
    PollFor(0.05);
    EXPECT_FALSE(request->Done());
    EXPECT_EQ(request->Length(), 1000);
    request->Abort();
    EXPECT_TRUE(request->Done());
    EXPECT_NE(request->Error(), "");
}

TEST_F(HttpRequestTest, NoRequestWaitsForEverUnlessToldTo) {
    auto request = HttpRequest::Get(base);
    for (float seconds : {request->connectTimeout, request->answerTimeout, request->silenceTimeout})
        EXPECT_GT(seconds, 0);
    request->Abort();
}

TEST_F(HttpRequestTest, UnfinishedAnswersAreErrors) {
    struct Case {
        const char* name;
        ServerAnswer answer;
        int64_t received;
    };
    const std::string body(1000, 'x');
    // The first is closed early, the second gets no answer at all, the third stops but stays open.
    // The bytes that did arrive are still counted, though the request is an error.
    for (const Case& wanted :
         {Case{"cut", {.body = body, .stopAfter = 100, .cut = true}, 100},
          Case{"silent", {.delay = ServerAnswer::never}, 0}, Case{"stalled", {.body = body, .stopAfter = 100}, 100}}) {
        answer = wanted.answer;
        auto request = HttpRequest::Get(base + "/a.ab");
        request->answerTimeout = request->silenceTimeout = 0.1f;
        Finish(request);
        EXPECT_NE(request->Error(), "") << wanted.name;
        EXPECT_EQ(request->ReceivedBytes(), wanted.received) << wanted.name;
    }
    // A byte now and then is no silence, and yet no answer.
    answer = {.body = body, .bytesPerSecond = 50};
    // At 50 bytes a second the body would take 20 seconds, and the bytes come too steadily for a
    // limit on silence. Only the limit on the whole time ends it.
    auto trickle = HttpRequest::Get(base + "/pbz.txt");
    trickle->wholeTimeout = 0.3f;
    EXPECT_EQ(Finish(trickle)->Error(), "timed out");
    EXPECT_GT(trickle->ReceivedBytes(), 0);
    // Slow is not silent.
    answer = {.body = body, .delay = 0.05f, .bytesPerSecond = 1500};
    // 1000 bytes at 1500 a second take about 0.67 seconds, more than either limit of 0.4, but no
    // single pause is that long.
    auto request = HttpRequest::Get(base + "/a.ab");
    request->answerTimeout = request->silenceTimeout = 0.4f;
    EXPECT_EQ(Finish(request)->Error(), "");
    EXPECT_EQ(request->Body(), body);
}

TEST_F(HttpRequestTest, ASilentNameServerHoldsNobodyUp) {
    SilentNameServer names;
    auto late = HttpRequest::Get("http://silent.test/"), aborted = HttpRequest::Get("http://silent.test/");
    late->connectTimeout = 0.1f;
    // Both lookups have to be under way, so that the timeout and the abort meet a request that is
    // still waiting for its name.
    ASSERT_TRUE(PollUntil([&] { return names.Waiting() == 2; }));
    aborted->Abort();
    EXPECT_NE(Finish(late)->Error(), "");
    // The two lookups are still unanswered, so neither request had to wait for its own to end.
    EXPECT_EQ(names.Waiting(), 2);
}

TEST_F(HttpRequestTest, AnEndlessBodyIsRefused) {
    answer.body.resize(100'000, 'x');
    auto request = HttpRequest::Get(base + "/a.ab");
    // Half of what the server sends. The request fails, and what it kept stays within the limit.
    request->longestBody = 50'000;
    EXPECT_NE(Finish(request)->Error(), "");
    EXPECT_LE(request->Body().size(), 50'000u);
}

TEST_F(HttpRequestTest, AsksForLengthAndForTheRest) {
    answer.body = "0123456789";
    auto head = Finish(HttpRequest::Head(base + "/a.ab"));
    EXPECT_EQ(head->Length(), 10);
    EXPECT_EQ(head->Body(), "");

    // Asking from byte 4 gives status 206, partial content, with the last six digits. The bytes
    // skipped are not counted as received.
    auto rest = HttpRequest::Get(base + "/a.ab");
    rest->firstByte = 4;
    Finish(rest);
    EXPECT_EQ(rest->Status(), 206);
    EXPECT_EQ(rest->Body(), "456789");
    EXPECT_EQ(rest->ReceivedBytes(), 6);
}

TEST_F(HttpRequestTest, FailingCallbackDisturbsNobody) {
    Thrown::Expect("broken");
    Log::ShowOnConsole(false);
    std::string logged;
    // The listener refers to a local string, so the earlier one is put back before the test ends.
    auto before = Log::Listen([&](Log::Level, const std::string& line) { logged += line; });
    auto failing = HttpRequest::Get(base + "/check?password=geheim");
    auto other = HttpRequest::Get(base + "/other");
    bool told = false;
    // An exception from a callback has to end up in the log and must not keep the other request
    // from being told.
    failing->onChange = [] { throw std::runtime_error("broken"); };
    other->onChange = [&] { told = true; };
    Finish(failing);
    Finish(other);
    Log::Listen(before);
    Log::ShowOnConsole(true);
    EXPECT_TRUE(told);
    EXPECT_NE(logged.find("broken"), std::string::npos);
    // The log may name the address but not its query, where the password stands.
    EXPECT_EQ(logged.find("geheim"), std::string::npos);
}

TEST_F(HttpRequestTest, DroppedRequestsEndUnlessTheyFinishAlone) {
    answer = {.body = "late", .delay = 0.05f};
    // Only weak references are kept here, so nothing in the test holds the requests. FinishAlone()
    // lets the first live until its answer has come; the second ends before the server hears of
    // it.
    Weak<HttpRequest> report = HttpRequest::PostForm(base + "/report", New<HttpRequest::Form>());
    report->FinishAlone();
    Weak<HttpRequest> dropped = HttpRequest::Get(base + "/dropped");
    ASSERT_TRUE(PollUntil([&] { return !report && !dropped; }));
    ASSERT_EQ(asked.size(), 1u);
    EXPECT_EQ(asked[0].path, "/report");
}

TEST_F(HttpRequestTest, ServedFolderHasNoWayOut) {
    TestFolder folder;
    Files::Write(folder.path + "/secret", "secret");
    Files::Write(folder.path + "/open/包/a b.txt", "fine");
    server->onRequest = [&](ServerRequest request) { return LocalServer::File(folder.path + "/open", request.path); };
    EXPECT_EQ(Finish(HttpRequest::Get(base + "/包/a b.txt"))->Body(), "fine");
    // %2e, %2f and %5c stand for a dot, a slash and a backslash, so a check made before they are
    // decoded would miss the way up. A path that names the folder itself gives 404 as well.
    for (const char* path : {"/%2e%2e/secret", "/..%2fsecret", "/%5c..%5csecret", "/a/%2e%2e/%2e%2e/secret", "//", "/"})
        EXPECT_EQ(Finish(HttpRequest::Get(base + path))->Status(), 404) << path;
}

TEST(NetworkFlushTest, AReportThatWasMadeAfterTheLastFrameArrives) {
    Ref<LocalServer> server = New<LocalServer>();
    std::string asked;
    server->onRequest = [&](ServerRequest request) {
        asked = request.path;
        return ServerAnswer{};
    };
    HttpRequest::Get("http://" + server->Host() + "/logout")->FinishAlone();
    // Nothing else polls here, so Flush() alone has to carry the request through to the server.
    Network::Flush(60);
    EXPECT_EQ(asked, "/logout");
}
