#include "InputFilter.h"

#include "components/toolkit/CallScript.h"

#include <algorithm>

void InputFilter::setField(QObject *field)
{
    m_field = field;
    // Not at once, as apply() has to know how long the text was.
    connect(field, SIGNAL(textChanged()), this, SLOT(noteLength()), Qt::QueuedConnection);
    QMetaObject::invokeMethod(this, &InputFilter::noteLength, Qt::QueuedConnection);
}

void InputFilter::noteLength() { m_length = m_field->property("text").toString().size(); }

void InputFilter::apply() const
{
    if (!m_field->property("preeditText").toString().isEmpty())
        return; // a composition is not text yet

    const QString text = m_field->property("text").toString();
    const int caret = m_field->property("cursorPosition").toInt();
    const QString before = text.left(caret); // ends with what just came in
    QString kept = allowed(before);
    if (m_lengthLimit > 0) {
        const qsizetype excess = kept.size() + text.size() - caret - std::max<qsizetype>(m_lengthLimit, m_length);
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
