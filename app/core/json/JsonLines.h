#pragma once

#include "core/json/JsonText.h"

#include <utility>

/// Writes objects and lists with a line for each member, in the order of the calls.
class JsonLines {
public:
    void open(char bracket)
    {
        m_text += bracket;
        ++m_depth;
    }
    void close(char bracket)
    {
        --m_depth;
        if (!isEmpty())
            startLine();
        m_text += bracket;
    }

    /// The next item of a list.
    void item()
    {
        if (!isEmpty())
            m_text += ',';
        startLine();
    }
    void key(const char *name)
    {
        item();
        m_text += QByteArray("\"") + name + "\": ";
    }
    void member(const char *name, const QJsonValue &value)
    {
        key(name);
        add(writeJson(value));
    }
    void add(const QByteArray &json) { m_text += json; }

    const QByteArray &text() const { return m_text; }
    /// For a long text that leaves in parts. Call it only after a close() or a member().
    QByteArray take() { return std::exchange(m_text, {}); }

private:
    /// Whether the object or list has no member yet.
    bool isEmpty() const { return m_text.endsWith('{') || m_text.endsWith('['); }
    void startLine() { m_text += '\n' + QByteArray(2 * m_depth, ' '); }

    QByteArray m_text;
    int m_depth = 0;
};
