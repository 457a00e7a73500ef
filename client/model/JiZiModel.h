#pragma once

#include "engine/prelude.h"

class Active15Vo;
class ResponseSuccessData;

/// The event in which words are collected and exchanged.
class JiZiModel : public Object {
public:
    // The items: pieces of words, and the four words.
    static constexpr int ZI_SUIPIAN = 4500005;
    static constexpr int ZI1 = 4500001;
    static constexpr int ZI2 = 4500002;
    static constexpr int ZI3 = 4500003;
    static constexpr int ZI4 = 4500004;

    KEY("startTime") int64_t startTime = 0;
    KEY("c") int nowDay = 1;
    RefList<Active15Vo> cells = NewList();
    // Exchanges, and how often each was made, side by side.
    Ref<List<int>> jiziIds = NewList();
    Ref<List<int>> jiziTimes = NewList();
    bool duihuanTip = false;  // the exchange was not opened today
    bool firstInit = true;
    std::string huishouItemStr;  // what was taken back after the event
    std::string untoldPayment;   // and what was paid for it, until the player has seen that

    void Update(Ref<Json> message);
    /// Keeps the payment for words that were taken back: it may arrive during the login, before it can be shown.
    void NoteResult(Ref<ResponseSuccessData> result);
    void GetDuiHuanTip();
    Ref<Active15Vo> GetActive(int id);
    /// The day, and 7 at most.
    int OverDay();
};
