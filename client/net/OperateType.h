#pragma once

/// For scripts.
enum class OperateType { Add = 1, Delete = 2, Create = 3, Update = 4, Find = 5 };
