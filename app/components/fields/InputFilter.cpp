#include "InputFilter.h"

#include "components/toolkit/CallScript.h"

#include <algorithm>

void InputFilter::setField(QObject *field)
{
    m_field = field;
    // Not at once, as apply() has to know what the text was.
    connect(field, SIGNAL(textChanged()), this, SLOT(noteText()), Qt::QueuedConnection);
    QMetaObject::invokeMethod(this, &InputFilter::noteText, Qt::QueuedConnection);
}

void InputFilter::noteText()
{
    m_text = m_field->property("text").toString();
    if (m_lengthLimit > 0 && m_text.size() > m_lengthLimit)
        m_longTexts += m_text;
}

qsizetype InputFilter::limitFor(const QString &text, int caret) const
{
    if (m_longTexts.contains(text))
        return text.size();
    const auto start = std::ranges::mismatch(text.begin(), text.begin() + caret, m_text.begin(), m_text.end()).in1;
    const qsizetype stays = start - text.begin() + text.size() - caret;
    return std::max<qsizetype>(m_lengthLimit, std::min(stays, m_text.size()));
}

void InputFilter::apply() const
{
    if (!m_field->property("preeditText").toString().isEmpty())
        return; // a composition is not text yet

    const QString text = m_field->property("text").toString();
    const int caret = m_field->property("cursorPosition").toInt();
    const QString before = text.left(caret); // ends with what just came in
    QString kept = allowed(before);
    if (m_lengthLimit > 0) {
        const qsizetype excess = kept.size() + text.size() - caret - limitFor(text, caret);
        kept.chop(std::clamp<qsizetype>(excess, 0, kept.size()));
        if (excess > 0 && !kept.isEmpty() && kept.back().isHighSurrogate())
            kept.chop(1); // half a character
    }
    if (kept == before)
        return;
    // Only what differs is replaced, as a new text would end the history that the user can undo.
    const int start = int(std::ranges::mismatch(before, kept).in1 - before.begin());
    QMetaObject::invokeMethod(m_field, "remove", Q_ARG(int, start), Q_ARG(int, caret));
    QMetaObject::invokeMethod(m_field, "insert", Q_ARG(int, start), Q_ARG(QString, kept.mid(start)));
    m_field->setProperty("cursorPosition", kept.size());
}

QString InputFilter::allowed(const QString &piece) const
{
    if (!m_rule.isCallable())
        return piece;
    const QJSValue result = callScript(m_rule, {piece});
    return result.isError() ? piece : result.toString();
}
