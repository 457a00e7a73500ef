/*
 * Names the channel ids as constants, so that other code can compare against them without
 * repeating the text.
 */
#pragma once

#include <string>

/// The shops that the Android package came from: values of `GameMain::channelId`.
class ChannelDefine {
public:
    // With inline, the header can define these strings in many source files and still yield one
    // object each.
    static inline const std::string HuaWei = "C826E32D4F9C1C68";
    static inline const std::string UC = "F52F35C5A04A1876";
    static inline const std::string XiaoMi = "DD72FEA8BCEE13F4";
    static inline const std::string YingYongBao = "D74620B09C2CD765";
    static inline const std::string BiliBili = "C1751E46A51DDE04";
    static inline const std::string HuYu = "211BA243810E9350";
    // The underscore is needed because a C++ name cannot begin with a digit.
    static inline const std::string _4399 = "4CB4C42B71641CB3";
    static inline const std::string Samsung = "816A21E05C8C3124";
    static inline const std::string HaoYouKuaiBao = "HaoYouKuaiBao";
    static inline const std::string DouYin1 = "douyinxiazai1";
    static inline const std::string OPPO = "oppo";
    static inline const std::string VIVO = "vivo";
};
