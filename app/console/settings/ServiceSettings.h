#pragma once

#include "console/changes/ServiceForm.h"
#include "console/settings/ServiceSetting.h"

/// The settings of the service, as many as the server has: a form with a value for each, by its key. Those that are on
/// or off are true or false, all others texts. A secret is always empty, unless somebody writes another one.
class ServiceSettings : public ServiceForm {
    Q_OBJECT
    QML_ELEMENT

    /// What is shown now: each a {category, rows} with SettingRows. What a search has found is one of them.
    Q_PROPERTY(QVariantList sections MEMBER m_sections NOTIFY sectionsChanged)
    /// Each {name, count}.
    Q_PROPERTY(QVariantList categories READ categories NOTIFY listed)
    Q_PROPERTY(int count READ count NOTIFY listed)
    /// The one that is shown; empty for all.
    Q_PROPERTY(QString category MEMBER m_category WRITE choose NOTIFY narrowed)
    Q_PROPERTY(QString keyword MEMBER m_keyword WRITE search NOTIFY narrowed)
    /// The keys of those that differ from what the server has.
    Q_PROPERTY(QStringList edited READ edited NOTIFY changed)

    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)
    Q_PROPERTY(PageAction *refreshing MEMBER refreshing CONSTANT)
    Q_PROPERTY(PageAction *searching MEMBER searching CONSTANT)

public:
    explicit ServiceSettings(QObject *parent = nullptr);
    void componentComplete() override { refresh(); }

    bool isReady() const override { return !m_rows.isEmpty(); }
    QVariantList categories() const;
    int count() const { return int(m_rows.size()); }
    QStringList edited() const { return changes().keys(); }
    void choose(const QString &category);
    void search(const QString &keyword);

    /// For the first time, which the page shows.
    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    PageAction *const refreshing = new PageAction(this);
    PageAction *const searching = new PageAction(this, PageAction::ByPage);

    /// Loads them anew, and what was searched for. What the user has changed stays.
    Q_INVOKABLE void refresh();
    /// Makes a number larger or smaller by one, where it can be.
    Q_INVOKABLE void step(const QString &key, int by);
    Q_INVOKABLE bool canStep(const QString &value, int by) const;
    /// Takes a number that somebody has typed. Tells whether it is one that can be set.
    Q_INVOKABLE bool enter(const QString &key, const QString &typed);

signals:
    void listed();
    void narrowed();
    void sectionsChanged();

protected:
    QCoro::Task<> catchUp() override;
    QString question() const override { return "Tessellane.Console/SettingsQuestion"; }
    QVariantMap questionValues() const override;
    QCoro::Task<> save() override;
    QString thanks(const QVariant &) const override { return "adminConfigSavedMsg"; }

private:
    /// Removes what was listed before and is not among all entries any more. Tells whether the user had changed it.
    bool takeOut(const QList<ConfigEntry> &entries, int question);
    /// Takes an answer, except where one to a later question has come already.
    void take(const QList<ConfigEntry> &entries, int question);
    void showSections();
    void showSaved();
    /// Those with this in the name that the user sees. The server searches only its own names.
    QStringList keysByName(const QString &keyword) const;
    void findAnew();
    [[nodiscard]] QCoro::Task<> find(QString keyword);

    /// By category, and as the server has them within.
    QList<ServiceSetting> m_rows;
    /// The keys of those that the whole list had. A search also finds others.
    QStringList m_listed;
    QVariantList m_sections;
    QString m_category;
    QString m_keyword;
    /// The keys that the search has found.
    QStringList m_found;
    /// Counts the questions to the server.
    int m_asked = 0;
    /// The latest of them that each setting is known from.
    QHash<QString, int> m_knownFrom;
    /// How the server has them since the last time that something was saved.
    QList<ConfigEntry> m_saved;
};
