/*
 * Keeps what a user fills in beside what was there before, and sends it. m_present holds the
 * values from before and m_values the current ones; changes, the question before leaving and the
 * way back all come from comparing or copying these two. submit() checks the rules, then
 * signInAndSend() asks for an account and calls send() of the derived class. m_turn goes up when
 * the user leaves, so that whatever was still waiting for him notices and drops its result.
 */
#include "Form.h"

#include "api/session/AuthNotifier.h"
#include "core/record/Names.h"

#include <QRegularExpression>
#include <QScopeGuard>

Form::Form(QList<FormValue> fields, QObject *parent)
    : PersonalObject(parent)
    , m_fields(std::move(fields))
{
    clear();
}

void Form::classBegin()
{
    PersonalObject::classBegin();
    askBeforeLosing([this] { return loss(); });
    // Somebody may be signed in already, and then userChanged need not come.
    followUser();
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, this, &Form::followUser);
}

void Form::followUser()
{
    const auto &auth = shared<AuthNotifier>();
    if (!auth.isRegisteredUser())
        return;
    // Only the step from no writer to a first one goes on with an account. That includes the call
    // from classBegin() when the user is signed in from the start.
    const QString writer = std::exchange(m_writer, auth.uuid().toString());
    if (writer.isEmpty() && !m_isUnavailable)
        goOnWithAccount();
}

void Form::forgetUser()
{
    // A running signInAndSend() compares this number after its waits and then gives no answer.
    ++m_turn;
    m_writer.clear();
    m_isUnavailable = m_isOwn;
    // Values that only the owner may change must go altogether, m_present too. Other forms go back
    // to what was there before.
    m_isOwn ? clear() : startOver();
}

void Form::clear()
{
    for (const FormValue &field : m_fields)
        m_present[field.name] = field.start;
    // Named with its class, so that no override of startOver() runs, neither here nor from the
    // constructor.
    Form::startOver();
}

void Form::startOver()
{
    m_values = m_present;
    m_isWanted = false;
    m_isOnItsWay = false;
    if (m_photos)
        m_photos->show({});
    forgetFailure();
}

void Form::setPhotos(PhotoList *photos)
{
    m_photos = photos;
    connect(photos, &PhotoList::changed, this, [this] {
        m_faults.remove("photos");
        emit changed();
    });
    emit changed();
}

const FormValue *Form::find(const QString &name) const
{
    const auto field = std::ranges::find(m_fields, name, &FormValue::name);
    if (field != m_fields.end())
        return &*field;
    qCritical("%s has no value \"%s\"", metaObject()->className(), qPrintable(name));
    return nullptr;
}

void Form::set(const QString &name, const QVariant &value)
{
    const FormValue *field = find(name);
    if (!field)
        return;
    const bool isTyped = field->kind != FormValue::Choice;
    const bool isList = field->start.userType() == QMetaType::QStringList;
    // The value gets the type that is stored, or equal ones would seem different: a typed 5
    // becomes "5", and a list of variants becomes a list of texts.
    const QVariant wanted = isTyped ? value.toString() : isList ? value.toStringList() : value;
    if (m_values[name] == wanted)
        return;
    m_values[name] = wanted;
    m_faults.remove(name); // it is being corrected
    emit changed();
}

void Form::add(const FormValue &field)
{
    if (m_values.contains(field.name))
        return;
    m_fields += field;
    m_present[field.name] = m_values[field.name] = field.start;
}

void Form::beginWith(const QJsonObject &record)
{
    QVariantMap present;
    for (const FormValue &field : m_fields) {
        // Only texts and numbers are emptied when the record lacks them; a choice keeps its value.
        if (field.kind != FormValue::Choice)
            present[snakeCase(field.name)] = QString();
    }
    for (auto value = record.begin(); value != record.end(); ++value)
        present[snakeCase(value.key())] = value->toVariant();
    begin(present);
}

/// As a text box gives it back. Or a text from elsewhere would look changed before anybody has touched it.
static QString asTyped(QString text)
{
    // The pair of \r\n is matched as one, so it gives one line break and not two.
    static const QRegularExpression lineBreak("\\r\\n?|[\\x{2028}\\x{2029}]");
    return text.replace(lineBreak, "\n").replace(QChar(QChar::Nbsp), ' ');
}

void Form::begin(const QVariantMap &present)
{
    QVariantMap named;
    // Both sides are compared in snake_case, so "startDate" finds "start_date".
    for (auto value = present.begin(); value != present.end(); ++value)
        named[snakeCase(value.key())] = *value;
    for (const FormValue &field : m_fields) {
        const auto found = named.constFind(snakeCase(field.name));
        if (found == named.cend())
            continue;
        // This must be asked before m_present changes. If "Rose" was there and is untouched, a new
        // "Tulip" replaces both values. If the user has typed "Lily", only m_present becomes
        // "Tulip". Asked later, "Rose" against "Tulip" would look like his change.
        const bool isUntouched = !isChanged(field);
        m_present[field.name] = field.kind == FormValue::Choice ? *found : asTyped(found->toString());
        if (isUntouched)
            m_values[field.name] = m_present[field.name];
    }
    emit changed();
}

static QJsonValue writtenForm(const FormValue &field, const QVariant &value)
{
    if (field.kind == FormValue::Choice)
        return QJsonValue::fromVariant(value);
    const QString text = value.toString().trimmed();
    const std::optional<qint64> number = field.kind == FormValue::Number ? wholeNumberIn(text) : std::nullopt;
    // For a number " 12 " gives 12, "abc" stays a text, and blanks give null.
    return number ? QJsonValue(*number) : text.isEmpty() ? QJsonValue() : text;
}

bool Form::isChanged(const FormValue &field) const
{
    const QVariant value = m_values[field.name];
    const QVariant before = m_present[field.name];
    // Comparing the written forms means that "Rose " is no change from "Rose", nor "007" from "7"
    // in a number.
    return field.kind == FormValue::Choice ? value != before
                                           : ::writtenForm(field, value) != ::writtenForm(field, before);
}

bool Form::isChanged() const
{
    return (m_photos && m_photos->isChanged())
        || std::ranges::any_of(m_fields, [this](const FormValue &field) { return isChanged(field); });
}

QStringList Form::names() const
{
    QStringList names;
    for (const FormValue &field : m_fields)
        names += field.name;
    return names;
}

QJsonObject Form::writtenForm(const QVariantMap &values) const
{
    QJsonObject json;
    for (const FormValue &field : m_fields)
        json[field.name] = ::writtenForm(field, values[field.name]);
    return json;
}

QJsonObject Form::written() const { return writtenForm(m_values); }

QJsonObject Form::present() const { return writtenForm(m_present); }

QJsonObject Form::changes() const
{
    QJsonObject json = written();
    for (const FormValue &field : m_fields) {
        // A text that was emptied differs from before, so it stays in here as null.
        if (!isChanged(field))
            json.remove(field.name);
    }
    return json;
}

QString Form::loss() const
{
    // After a try to send, m_isWanted keeps the question alive even if no value differs from
    // before.
    return !m_isWanted && !isChanged() ? "" : m_isOnItsWay ? "formLeaveOnItsWay" : "formLeaveHint";
}

void Form::forget()
{
    m_present = m_values;
    m_isWanted = false;
    if (m_photos)
        m_photos->settle();
    emit changed();
}

void Form::forgetFailure()
{
    m_faults.clear();
    m_failure.clear();
    emit changed();
}

bool Form::isFine(const QStringList &names)
{
    forgetFailure();
    QString first;
    for (const FormValue &field : m_fields) {
        const bool isMeant = names.isEmpty() || names.contains(field.name);
        // A rule returns the key of a text, or an empty one when all is well. Every fault is
        // collected, but refused() names only the first field.
        const QString fault = isMeant && field.rule ? field.rule(typed(field.name)) : QString();
        if (fault.isEmpty())
            continue;
        m_faults[field.name] = fault;
        first = first.isEmpty() ? field.name : first;
    }
    if (first.isEmpty())
        return true;
    emit changed();
    emit refused(first);
    return false;
}

bool Form::showFailure(const QString &textKey)
{
    forgetFailure();
    const auto isConcerned = [&](const FormValue &field) { return field.refusals.contains(textKey); };
    const auto field = std::ranges::find_if(m_fields, isConcerned);
    if (field != m_fields.end()) {
        m_faults[field->name] = textKey;
        emit changed();
        emit refused(field->name);
        return true;
    }
    if (m_showsFailure) {
        m_failure = textKey;
        emit changed();
    }
    // False leaves it to the caller to tell the user in another way.
    return m_showsFailure;
}

PageAction *Form::addAction()
{
    auto *action = new PageAction(this, PageAction::ByPage);
    connect(action, &PageAction::changed, this, [=, this] {
        if (!action->failure().isEmpty() && !showFailure(action->failure()))
            tell(action->failure());
    });
    return action;
}

void Form::submit()
{
    // While it is being sent, isFine() is not even called, so the faults on view stay.
    if (sending->isRunning() || !isFine())
        return;
    m_isWanted = true;
    emit changed();
    sending->run([this] { return signInAndSend(); },
                 [this](const QVariant &answer) {
                     // The user has turned back or left, or the failure is shown in the form
                     // already. The values stay, to be sent again.
                     if (!answer.isValid())
                         return;
                     // This comes before succeeded(), so that a view that closes on the signal
                     // finds nothing to lose.
                     forget();
                     if (const QString textKey = thanks(answer); !textKey.isEmpty())
                         tell(textKey);
                     emit succeeded(answer);
                 });
}

QCoro::Task<QVariant> Form::signInAndSend()
{
    const QPointer self(this);
    const int turn = m_turn;
    const bool mayGoOn = co_await askForAccount();
    if (!self || !mayGoOn || turn != m_turn || !isReady())
        co_return {};
    // Runs however the coroutine ends from here on, also by an exception.
    const auto arrived = qScopeGuard([self] {
        if (self)
            self->setOnItsWay(false);
    });
    m_sendingTurn = turn;
    // Without photos the request counts as on its way at once. With photos, setOff() says so
    // later, when they are done.
    setOnItsWay(!m_photos);
    try {
        const QVariant answer = co_await send();
        // An answer for a user who has left becomes invalid, or submit() would call forget() on
        // the values of the next one.
        co_return self &&turn == m_turn ? answer : QVariant();
    } catch (const Failure &failure) {
        // What finds no place in the form, or belongs to an earlier user, goes on to whoever runs
        // this.
        if (!self || turn != m_turn || !showFailure(failure.textKey()))
            throw;
        co_return {};
    }
}

void Form::setOnItsWay(bool isOnItsWay)
{
    m_isOnItsWay = isOnItsWay;
    emit changed();
}

bool Form::setOff()
{
    // If it was sent in turn 2 and the user has left since, m_turn is 3 and the answer is false.
    setOnItsWay(m_sendingTurn == m_turn);
    return m_isOnItsWay;
}

QCoro::Task<bool> Form::askForAccount() { co_return true; }
