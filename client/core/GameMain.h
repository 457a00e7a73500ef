#pragma once

#include "client/core/constants/LanguageDefine.h"
#include "client/core/constants/PlatDefine.h"
#include "engine/prelude.h"

#include <mutex>

class ActivePool;
class AnalyticsManager;
class BasePacket;
class DataPool;
class EventCenter;
class FrameCenterManager;
class NetWebSocket;
class ResloadPool;
class StaticDataPool;
class StaticServerListVo;
class TimeLine;

/// The application's root: it outlives every scene, owns the services that all features use, knows the device,
/// the account and the chosen server, and runs the game's part of each frame. There is exactly one in a run.
class GameMain : public Component {
public:
    GameMain();

    static Ref<GameMain> instance;
    static std::string CurLoadLevelName;  // the scene that was last asked for

    // The deployment's settings may replace those marked with a star.
    bool debugMode = false;             // *
    bool loadServerFromServer = false;  // *
    Ref<EventCenter> evt;
    Ref<DataPool> dataPool;
    Ref<FrameCenterManager> frameCenter;
    Ref<StaticDataPool> staticDataPool;
    Ref<ActivePool> activePool;
    Ref<ResloadPool> resloadPool;
    Ref<TimeLine> timeLine;
    Ref<AnalyticsManager> analyticsManager;
    Ref<StaticServerListVo> serverVo;  // the chosen game server
    LanguageDefine nowLanguage = LanguageDefine::English;
    bool firstInit = true;  // until the first logout, relink or kick; the start screen updates only then
    Vector3 notchSize;
    PlatDefine platId = PlatDefine::Plat_Test;  // *
    std::string channelId = "0";
    std::string tag;     // * a channel tag that replaces the channel id at the login
    int serverType = 0;  // *
    bool inReview = false;
    bool if18 = true;
    bool ifQQinstalled = true;
    bool ifWeiXinInstalled = true;
    std::string userName;
    std::string loginName;
    int age = -1;
    std::string openId;
    float updateInterval = 0.5f;  // *
    bool tipNetError = false;     // guarded by `lockObject`, as is `neterrorserver`
    Ref<NetWebSocket> net;
    float lastInterval = 0;
    int frames = 0;
    float fps = 0;
    std::string neterrorserver;
    bool connected = false;   // the next frame sends the login
    bool reOnline = false;    // a relink kept the main scene; the stage map redraws itself
    bool forceOut = false;    // a closed connection asks nobody to relink
    int packageVersion = 1;   // *
    int iosSmallVersion = 0;  // *
    std::string imei;
    std::string androidId;
    std::string mac;
    float battleSpeed = 1;
    bool ifLinkAgain = true;  // false keeps the next relink dialog away, once
    float sendPktTime = 0;
    float receivePktTime = 0;
    float reconnectTime = 5;  // *

    /// Sends a request; while the connection is closed it is dropped.
    static void Send(Ref<BasePacket> pkt);
    void SendStringPacket(std::string text);

    void NetConnect(Value name);
    void UpdateNet(bool tip, std::string server);
    void CheckNet();
    void CheckRelink(Value);
    void CheckReconnect();
    void LinkServer();
    void LinkAgain(Value);
    void DestroyNet();
    void DestroyLogicNet();
    /// Back to the start screen, with all of the player's state dropped.
    void Quit(Value);
    void LogOut(Value);
    static void ExitGame();
    /// The phone's native side answers here: a code, "%%" and a parameter.
    void GetMobileMessage(std::string message);
    void SetInReview(bool review);
    void SetLanguage();

    // The local settings files.
    void LoadMusicConfig();
    void SaveMusicConfig();
    void SaveYuYinConfig();
    void SaveEftConfig();
    void SaveBuZhenConfig(std::string text);
    void LoadTimesConfig();
    void SaveTimesConfig();

    Task SendPkt(std::string address);
    void SendLogPkt(std::string text);

    void OnCreate() override;
    void OnStart() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnDestroy() override;
    void OnApplicationPause(bool paused);
    void OnApplicationQuit();
    void OnGUI();

private:
    void TakeSettings();
    void ReportLogout();
    void LeaveToRestartScene();
    void CountFrames();
    void HandleBackKey();

    std::shared_ptr<std::recursive_mutex> lockObject = std::make_shared<std::recursive_mutex>();
};
