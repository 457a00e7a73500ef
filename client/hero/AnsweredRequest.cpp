/*
 * Takes the `rId` out of a report; a value that is no JSON message gives -1, like a missing field.
 */
#include "client/hero/AnsweredRequest.h"

#include "client/prelude.h"

int AnsweredRequest(const Value& heroReport) {
    Ref<Json> message = heroReport.As<Json>();
    return message && message->Has("rId") ? message->Int("rId") : -1;
}
