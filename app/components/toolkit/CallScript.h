#pragma once

#include <QDebug>
#include <QJSValue>

/// Calls a function that a view handed over. An error in it is logged, like one in a handler of the view.
inline QJSValue callScript(const QJSValue &function, const QJSValueList &arguments)
{
    const QJSValue result = function.call(arguments);
    if (result.isError())
        qWarning().noquote() << result.property("fileName").toString() + ":" + result.property("lineNumber").toString()
                             << result.toString();
    return result;
}
