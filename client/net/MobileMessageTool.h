/*
 * Names the requests and answers exchanged with the phone's native side, and declares the calls
 * that use them. A request's name goes to NativeHost as it stands, and an answer's code is
 * compared with the Response names exactly, letter case included, so a text changed here must
 * change on the native side too. The answer table in MobileMessageTool.cpp refers to the Response
 * strings instead of copying them, so they have to outlive it.
 */
#pragma once

#include "engine/prelude.h"

/// Talks with the phone's native side: a request is a name and a message, an answer a code and a parameter.
class MobileMessageTool : public Object {
public:
    static inline const std::string Request_ShareQQ = "shareQQ";
    static inline const std::string Request_ShareQzone = "shareQzone";
    static inline const std::string Request_ShareTimeLine = "shareTimeLine";
    static inline const std::string Request_ShareMsg = "shareMsg";
    // The message is the group key on Android, and number, "|" and key on iOS.
    static inline const std::string Request_AddQQGroup = "addQQGroup";
    // SendMessage covers the main screen for this one, Alipay and IAP, but not for "pay".
    static inline const std::string Request_WeChatPay = "WeChatPay";
    static inline const std::string Request_Alipay = "Alipay";
    static inline const std::string Request_QQLogin = "QQLogin";
    static inline const std::string Request_WeixinLogin = "WeixinLogin";
    static inline const std::string Request_GetNotchSize = "GetNotchSize";
    static inline const std::string Request_GetQQInstalled = "GetQQInstalled";
    static inline const std::string Request_GetWeiXinInstalled = "GetWeiXinInstalled";
    static inline const std::string Request_IAP = "IAP";
    static inline const std::string Request_OpenUrl = "OpenUrl";
    static inline const std::string Request_Comment = "Comment";
    static inline const std::string Request_JumpToStore = "JumpToStore";
    static inline const std::string Request_Share = "share";
    static inline const std::string Request_Pay = "pay";
    static inline const std::string Request_ReportBase = "reportBase";
    static inline const std::string Request_ReportEvent = "reportEvent";
    static inline const std::string Request_Login = "login";
    static inline const std::string Request_Logout = "logout";
    static inline const std::string Request_AccountCenter = "AccountCenter";
    static inline const std::string Request_Activate = "Activate";
    static inline const std::string Request_PayInfo = "PayInfo";
    static inline const std::string Request_GetDeviceID = "getDeviceID";
    static inline const std::string Request_GetAndroidID = "getAndroidID";
    static inline const std::string Request_GetMac = "getMac";
    static inline const std::string Request_GetOSVersion = "getOSVersion";
    static inline const std::string Request_RebootActivity = "RebootActivity";
    static inline const std::string Request_CopyBoard = "CopyBoard";
    static inline const std::string Request_ExitGame = "ExitGame";
    static inline const std::string Request_InitSDK = "InitSDK";

    // The parameter is a height written as a number; text that is not a number is ignored.
    static inline const std::string Response_GetNotchSize = "OnGetNotchSize";
    // The answers about paying, sharing and the QQ and WeiXin logins become events, with the
    // parameter passed on unchanged.
    static inline const std::string Response_OnPaySuccess = "OnPaySuccess";
    static inline const std::string Response_OnPayFail = "OnPayFail";
    static inline const std::string Response_OnQQLogin = "OnQQLogin";
    static inline const std::string Response_OnWeiXinLogin = "OnWeiXinLogin";
    static inline const std::string Response_OnShareSuccess = "OnShareSuccess";
    static inline const std::string Response_OnShareFail = "OnShareFail";
    static inline const std::string Response_OnQQInstalled = "OnQQInstalled";
    static inline const std::string Response_OnWeiXinInstalled = "OnWeiXinInstalled";
    // Kept as GameMain's imei, which a LoginPacket copies into idfa when it is built, so it counts
    // only for logins built after it arrived.
    static inline const std::string Response_OnDeviceID = "OnDeviceID";
    static inline const std::string Response_OnMac = "OnMac";
    static inline const std::string Response_OnAndroidID = "OnAndroidID";
    static inline const std::string Response_OnOSVersion = "OnOSVersion";
    // This and the next two go to HarnothSDKManager with their parameter.
    static inline const std::string Response_LoginResult = "LoginResult";
    static inline const std::string Response_PayResult = "PayResult";
    static inline const std::string Response_LogoutResult = "LogoutResult";
    // Here the text differs from the constant's name; the parameter goes to staticChongZhiPool.
    static inline const std::string Response_PayInfo = "OnGetProducts";
    // Unlike the two installed answers, anything but exactly "true" switches the flag off, "True"
    // included.
    static inline const std::string Response_DebugMode = "OnDebugMode";

    /// The answer, if any, comes in a later frame. While a payment runs, the main screen is covered.
    static void SendMessage(std::string type, std::string msg);
    // Runs the table's entry for the code before it returns; an unknown code does nothing.
    static void CallFunc(std::string code, std::string param);
    /// Takes the height of the screen's notch in pixels. The first one is kept for good.
    static void GetNotchSize(std::string param);
    /// Asks the update server for the players' group and opens it.
    static void AddQQGroupKey(Ref<Component> owner);

private:
    static void CoverMainPanel();
};
