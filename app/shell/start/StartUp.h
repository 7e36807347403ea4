#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class Application;

/// Brings the program up: what the first view needs, then that view, then what may take longer.
class StartUp : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(StartUp)

    /// Whether the root view can be shown.
    Q_PROPERTY(bool hasConsent READ hasConsent NOTIFY changed)
    Q_PROPERTY(bool ready READ ready NOTIFY changed)
    /// The key of the text that tells why it cannot, or nothing.
    Q_PROPERTY(QString failure READ failure NOTIFY changed)
    /// Whether it is for damage to the file that keeps the patterns, which the view names then.
    Q_PROPERTY(bool libraryDamaged READ isLibraryDamaged NOTIFY changed)
    Q_PROPERTY(QString libraryFile READ libraryFile CONSTANT)
    Q_PROPERTY(bool rescuing MEMBER m_isRescuing NOTIFY changed)
    /// A RescuedLibrary, once there is one.
    Q_PROPERTY(QVariant rescued MEMBER m_rescued NOTIFY changed)

public:
    explicit StartUp(Application &application, QObject *parent = nullptr);

    bool ready() const { return m_ready; }
    QString failure() const { return m_failure; }

    /// Opens a pattern with the first view, as when the user has pressed its file.
    void takeFile(const QString &path) { m_file = path; }

    /// Whether the user has agreed to what the program does with his data. Until then it sends nothing.
    bool hasConsent() const;
    Q_INVOKABLE void giveConsent();

    /// May be called again after a failure.
    Q_INVOKABLE void start();
    /// Puts what can be read of a damaged library into a new one.
    Q_INVOKABLE void rescueLibrary();
    /// Called by the root view once it has been drawn; later calls do nothing.
    Q_INVOKABLE void continueAfterFirstFrame();

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> prepareFirstView();
    [[nodiscard]] QCoro::Task<> loadColorSystems();
    [[nodiscard]] QCoro::Task<> rescue();
    void report(bool ready, const QString &failure);
    bool isLibraryDamaged() const;
    QString libraryFile() const;

    Application &m_application;
    bool m_ready = false;
    bool m_continued = false;
    QString m_file;
    QString m_failure;
    bool m_isRescuing = false;
    QVariant m_rescued;
};
