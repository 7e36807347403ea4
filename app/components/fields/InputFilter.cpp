#include "InputFilter.h"

#include <algorithm>

void InputFilter::apply() const
{
    if (!m_field->property("preeditText").toString().isEmpty())
        return; // a composition is not text yet

    const QString text = m_field->property("text").toString();
    const int caret = m_field->property("cursorPosition").toInt();
    QString before = allowed(text.left(caret));
    const QString after = allowed(text.mid(caret));
    if (m_lengthLimit > 0) {
        // What just came in stands before the caret, and gives way.
        const qsizetype excess = before.size() + after.size() - m_lengthLimit;
        before.chop(std::clamp<qsizetype>(excess, 0, before.size()));
        if (excess > 0 && !before.isEmpty() && before.back().isHighSurrogate())
            before.chop(1); // half a character
    }
    if (before + after == text)
        return;
    m_field->setProperty("text", before + after);
    m_field->setProperty("cursorPosition", before.size());
}

QString InputFilter::allowed(const QString &piece) const
{
    return m_rule.isCallable() ? m_rule.call({piece}).toString() : piece;
}
