#pragma once

#include "components/texts/SupportedLanguages.h"
#include "core/sharing/SharedObjects.h"

#include <QHash>
#include <QLocale>
#include <QObject>
#include <QVariantMap>

class Preferences;

/// Holds the current language and its texts. Views read texts through Texts.translate, which follows every switch.
class LanguageController : public QObject {
    Q_OBJECT
    QML_NAMED_ELEMENT(Language)
    QML_SINGLETON
    SHARED_WITH_QML(LanguageController)

    Q_PROPERTY(QString code READ code NOTIFY changed)
    Q_PROPERTY(QString nativeName READ nativeName NOTIFY changed)
    Q_PROPERTY(bool initialised READ initialised NOTIFY changed)
    /// Counts on, for whatever tells how long ago something was.
    Q_PROPERTY(int minute MEMBER m_minute NOTIFY minutePassed)

public:
    using Translations = QHash<QString, QString>;

    explicit LanguageController(Preferences &preferences, QObject *parent = nullptr);

    /// Chooses the stored language, or the one that serves the system's locale, and loads its texts.
    void initLanguage(const LocaleTag &systemLocale);

    void switchLanguage(const QString &code);

    QString code() const { return m_current->code; }
    QString nativeName() const { return m_current->nativeName; }
    QString currentLanguageTag() const { return m_current->tag; }
    bool initialised() const { return m_initialised; }
    bool isChineseLanguage() const;
    /// How the language writes numbers and times.
    QLocale locale() const;

    /// The text of a key, else the key itself.
    QString lookupText(const QString &key) const;
    /// The text of a key with its values in place. The key of a failure may bring some along.
    Q_INVOKABLE QString translate(const QString &textKey, const QVariantMap &values = {}) const;

    /// A number as the language writes it, such as "2.704" in German.
    Q_INVOKABLE QString numberText(double number, int decimals = 0) const;

    /// What a pattern is called, even if nobody has named it.
    Q_INVOKABLE QString patternName(const QString &name) const;
    /// The first of these, for a sentence.
    QString patternNames(const QStringList &names) const;

    /// The month and the day, such as "31/12".
    QString dayText(const QDate &day) const;
    Q_INVOKABLE QString dayText(const QDateTime &time) const { return dayText(time.toLocalTime().date()); }
    /// With the year, too.
    Q_INVOKABLE QString dateText(const QDateTime &time) const;
    /// Only the time if that is today, else with the date.
    Q_INVOKABLE QString timeText(const QDateTime &time) const;
    /// How long ago something was, such as "3 h ago". From so many days on it is the day, or another text for it.
    Q_INVOKABLE QString ageText(const QDateTime &time, double countedDays = 7, const QString &date = {}) const;
    /// Keys as they are called on a keyboard of the language: "Strg + S" for "Ctrl + S".
    Q_INVOKABLE QString keyText(const QString &keys) const;

    /// The texts of a language file, or nothing when it is none.
    static std::optional<Translations> parseTranslations(const QByteArray &json);

signals:
    void changed();
    void minutePassed();

protected:
    void timerEvent(QTimerEvent *) override;

private:
    void loadTranslations();
    static std::optional<Translations> readTranslations(const SupportedLanguage &language);
    QString builtInText(const QString &key) const;

    Preferences &m_preferences;
    const SupportedLanguage *m_current;
    Translations m_translations;
    /// Texts that a language lacks are shown in a language its readers are likely to know.
    Translations m_fallback;
    bool m_initialised = false;
    int m_minute = 1;
};

/// The locale that the user's system shows its own texts in.
LocaleTag systemLocaleTag();
