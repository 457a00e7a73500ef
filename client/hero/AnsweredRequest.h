#pragma once

#include "engine/prelude.h"

/// The request that a hero report answers; -1 when it names none.
int AnsweredRequest(const Value& heroReport);
