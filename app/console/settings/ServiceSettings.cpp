/*
 * Keeps a form whose fields are whatever settings the server lists, and arranges them in sections
 * for the page. The answers to a listing, a search and a save all go through take(), which adds
 * fields, sets their values and ends in showSections(). Each question has a number from m_asked,
 * and m_knownFrom holds for each key the number it was last read from, so an old answer that comes
 * late can't replace a newer one. What the user is editing has to survive all of this.
 */
#include "ServiceSettings.h"

#include "api/configuration/ConfigService.h"
#include "api/session/AuthNotifier.h"
#include "components/texts/LanguageController.h"
#include "console/changes/SecretSent.h"

static const QString secretKey = QStringLiteral("jwt_secret");

ServiceSettings::ServiceSettings(QObject *parent)
    : ServiceForm({}, parent)
{
    connect(this, &Form::succeeded, this, &ServiceSettings::showSaved);
}

void ServiceSettings::refresh()
{
    // A first load that failed leaves no rows, so the next try counts as loading again.
    PageAction *action = m_rows.isEmpty() ? loading : refreshing;
    action->run([this] { return catchUp(); });
    findAnew();
}

QCoro::Task<> ServiceSettings::catchUp()
{
    const QPointer self(this);
    // Taken before the wait, so the order of asking decides and not that of arrival. If the
    // listing is 1 and a search is 2, and the search answers first, the listing skips the keys
    // that the search brought.
    const int question = ++m_asked;
    const QList<ConfigEntry> entries = co_await shared<ConfigService>().listConfigItems();
    // Has to come before takeOut(), which would otherwise remove every listed row.
    if (entries.isEmpty())
        throw Failure("There are no settings in the answer", "apiInvalidResponse");
    if (!self)
        co_return;
    // The failure is thrown only after take(), so the other settings are up to date even when an
    // edited one is gone.
    const bool isLost = takeOut(entries, question);
    take(entries, question);
    if (isLost)
        throw Failure("A changed setting is gone", "adminGoneMeanwhile");
}

bool ServiceSettings::takeOut(const QList<ConfigEntry> &entries, int question)
{
    QStringList keys;
    for (const ConfigEntry &entry : entries)
        keys += entry.key;
    // Read before the loop, because set() puts the old value back and the key would then no longer
    // count as edited.
    const QStringList edited = this->edited();
    bool isLost = false;
    // Compares with the previous full list only. A row that just a search has found is not in it
    // and so isn't removed for being absent here.
    for (const QString &key : std::exchange(m_listed, keys)) {
        if (keys.contains(key) || m_knownFrom[key] > question)
            continue;
        m_rows.removeIf([&](const ServiceSetting &row) { return row.key == key; });
        set(key, present()[key].toVariant()); // or it would be sent
        isLost |= edited.contains(key);
        emit listed();
    }
    return isLost;
}

void ServiceSettings::take(const QList<ConfigEntry> &entries, int question)
{
    const QStringList edited = this->edited();
    const QList<ServiceSetting> before = m_rows;
    QVariantMap values;
    QString secret;
    for (const ConfigEntry &entry : entries) {
        // A new key starts at 0 and questions start at 1, so its first answer is always taken.
        int &latest = m_knownFrom[entry.key];
        if (question < latest)
            continue;
        latest = question;
        ServiceSetting row = rowFor(entry);
        const bool isToggle = row.control == ConfigControl::toggle;
        add(choiceValue(row.key, isToggle ? QVariant(false) : "")); // a text goes with all its blanks
        const bool isSecret = row.control == ConfigControl::secret;
        secret = isSecret ? entry.value : secret;
        // Only "1" turns a toggle on. The value of a secret never gets into the form: it stays in
        // the local variable, to be compared with what was typed.
        values[row.key] = isToggle ? QVariant(entry.value == "1") : isSecret ? "" : entry.value;
        const auto known = std::ranges::find(m_rows, row.key, &ServiceSetting::key);
        if (known == m_rows.end())
            m_rows += row;
        else if (!edited.contains(row.key)) // or a text that somebody is writing would turn into a number
            *known = row;
    }
    // showSections() needs the rows of a category next to each other, as it closes a section where
    // the category changes.
    std::ranges::stable_sort(m_rows, {}, &ServiceSetting::category);
    begin(values);
    if (!secret.isEmpty() && typed(secretKey) == secret) // it has arrived, though the answer got lost
        set(secretKey, "");
    if (m_rows != before)
        emit listed();
    showSections();
}

// Without a keyword, rows of security, security, user give two sections, closed at places 1 and 2.
// With one, only the last row closes a section, so all finds share it. A category without shown
// rows gives none.
void ServiceSettings::showSections()
{
    QVariantList sections;
    QVariantList rows;
    for (qsizetype place = 0; place < m_rows.size(); ++place) {
        const ServiceSetting &row = m_rows[place];
        const QString category = row.categoryForQml().toString();
        const bool isShown =
            !m_keyword.isEmpty() ? m_found.contains(row.key) : m_category.isEmpty() || category == m_category;
        if (isShown)
            rows += QVariant::fromValue(row);
        const bool isLast = place + 1 == m_rows.size();
        const bool endsHere = isLast || (m_keyword.isEmpty() && m_rows[place + 1].category != row.category);
        if (endsHere && !rows.isEmpty())
            sections += QVariantMap{{"category", category}, {"rows", std::exchange(rows, {})}};
    }
    if (sections == m_sections) // or whoever writes in one would lose his place
        return;
    m_sections = sections;
    emit sectionsChanged();
}

// Counts all rows, whatever is chosen or searched, and leaves out categories that have none.
QVariantList ServiceSettings::categories() const
{
    QVariantList categories;
    for (const QString &name : namesOf(ConfigCategory())) {
        const auto isIn = [&](const ServiceSetting &row) { return row.categoryForQml() == name; };
        if (const auto count = std::ranges::count_if(m_rows, isIn))
            categories += QVariantMap{{"name", name}, {"count", int(count)}};
    }
    return categories;
}

void ServiceSettings::choose(const QString &category)
{
    m_category = category;
    emit narrowed();
    showSections();
}

void ServiceSettings::search(const QString &keyword)
{
    if (m_keyword == keyword.trimmed())
        return;
    m_keyword = keyword.trimmed();
    // Shows matches among the visible names at once, before the server has answered.
    m_found = keysByName(m_keyword);
    emit narrowed();
    showSections();
    findAnew();
}

QStringList ServiceSettings::keysByName(const QString &keyword) const
{
    const LanguageController &language = shared<LanguageController>();
    QStringList keys;
    for (const ServiceSetting &row : m_rows) {
        if (!row.textKey.isEmpty() && language.translate(row.textKey).contains(keyword, Qt::CaseInsensitive))
            keys += row.key;
    }
    return keys;
}

void ServiceSettings::findAnew()
{
    if (!m_keyword.isEmpty())
        searching->runEach([this] { return find(m_keyword); });
}

// The keyword is a copy, to be compared after the wait: an answer for "log" is dropped when the
// user has gone on to "login".
QCoro::Task<> ServiceSettings::find(QString keyword)
{
    const QPointer self(this);
    const int question = ++m_asked;
    const QList<ConfigEntry> found = co_await shared<ConfigService>().searchConfigItems(keyword);
    if (!self || keyword != m_keyword)
        co_return;
    // Has to be complete before take(), whose showSections() reads it. The names are matched again
    // because rows may have come or gone during the wait.
    m_found = keysByName(keyword);
    for (const ConfigEntry &entry : found)
        m_found += entry.key;
    take(found, question);
}

// A text that is no number counts as 0, so it can go up to 1 but not down. Likewise -1 can go up,
// never further down.
bool ServiceSettings::canStep(const QString &value, int by) const
{
    const qint64 number = wholeNumberIn(value).value_or(0);
    return by > 0 ? number < std::numeric_limits<qint64>::max() : number > 0;
}

void ServiceSettings::step(const QString &key, int by)
{
    if (canStep(typed(key), by))
        set(key, QString::number(number(key).value_or(0) + by));
}

// A negative number is accepted only if it is the current one: "-1" passes where the setting is
// -1, but not where it is 5.
bool ServiceSettings::enter(const QString &key, const QString &typed)
{
    const std::optional<qint64> number = wholeNumberIn(typed);
    const bool canBeSet = number && (*number >= 0 || *number == this->number(key));
    if (canBeSet)
        set(key, QString::number(*number));
    return canBeSet;
}

QVariantMap ServiceSettings::questionValues() const
{
    return {{"rows", FieldForm<QList<ServiceSetting>>::show(m_rows)}, {"endsSessions", edited().contains(secretKey)}};
}

QCoro::Task<> ServiceSettings::save()
{
    const QPointer self(this);
    QJsonObject values = changes();
    // The server gets toggles as 1 or 0 and everything else as a text.
    for (auto value = values.begin(); value != values.end(); ++value)
        *value = value->isBool() ? QJsonValue(int(value->toBool())) : value->toString();
    std::optional<ApiException> failure;
    QList<ConfigEntry> saved;
    try {
        saved = co_await shared<ConfigService>().saveConfigItems(values);
    } catch (const ApiException &error) {
        failure = error;
    }
    // A 401 after sending a new key counts as success. There is no answer to keep then, so m_saved
    // stays empty, which showSaved() checks.
    if (failure && values.contains(secretKey)) {
        if (failure->code() != 401) // with the new key, nobody is signed in any more
            throw withoutWords(*failure);
    } else if (failure) {
        throw *failure;
    }
    if (self)
        m_saved = saved;
}

void ServiceSettings::showSaved()
{
    begin({{secretKey, ""}});
    // The new number is higher than that of any question still under way, so a listing asked for
    // before the save can't bring the old values back.
    if (!m_saved.isEmpty())
        take(std::exchange(m_saved, {}), ++m_asked);
    else if (!shared<AuthNotifier>().state().sessionExpired)
        refresh();
    // This program follows them, too.
    shared<AuthNotifier>().refresh();
    shared<ConfigService>().publicConfig()->refresh();
}
