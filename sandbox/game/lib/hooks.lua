-- Errors that cost one step, and lists of functions that features add to.

--- An error's text, led by the line of the feature from which it was reached. Refusals pass as they are.
function locate(failure)
    if type(failure) == "table" then return failure end
    failure = tostring(failure)
    if failure:find("^features/") then return failure end
    for level = 2, math.huge do
        local frame = debug.getinfo(level, "Sl")
        if not frame then return failure end
        if frame.source:find("^@features/") then
            return string.format("%s:%d: %s", frame.short_src, frame.currentline, failure)
        end
    end
end

--- Runs a function; its failure is reported, and the caller goes on. Gives the result.
function guarded(what, run, ...)
    local ok, result = xpcall(run, locate, ...)
    if ok then return result end
    host.problem(what .. ": " .. (type(result) == "table" and "refused: " .. result.c or result))
end

--- Two functions: one adds a listener, the other calls them all in that order, each one guarded.
function hook(what)
    local listeners = {}
    return function(listener) append(listeners, listener) end, function(...)
        for _, listener in ipairs(listeners) do guarded(what, listener, ...) end
    end
end
