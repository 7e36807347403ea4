#pragma once

#include "components/lists/ListRows.h"
#include "creation/CreationPage.h"
#include "creation/charts/ChartReader.h"

#include <QUuid>

/// For views: each {code, color, count, lowConfidence}.
class ChartColorRows : public ListRows {
    Q_OBJECT

public:
    explicit ChartColorRows(QObject *parent);

    void show(const ChartExtractResult &chart);
};

/// The photo of a printed chart that becomes a pattern. It is paid for once it was read.
class ChartExtraction : public CreationPage {
    Q_OBJECT
    QML_ELEMENT

    /// Also runs while only the payment is made up for.
    Q_PROPERTY(PageAction *reading MEMBER reading CONSTANT)
    Q_PROPERTY(ChartExtractProgress progress READ progress NOTIFY progressed)
    Q_PROPERTY(bool isRead READ isRead NOTIFY changed)
    Q_PROPERTY(ChartExtractResult result READ result NOTIFY changed)
    Q_PROPERTY(QAbstractItemModel *colors READ colors CONSTANT)
    /// How many cells the user should look at.
    Q_PROPERTY(int lowConfidence READ lowConfidence NOTIFY changed)
    /// The beads that he has, each {code, color}.
    Q_PROPERTY(QVariantList palette READ palette NOTIFY changed)

public:
    using CreationPage::CreationPage;

    void classBegin() override;

    PageAction *const reading = new PageAction(this, PageAction::ByPage);
    Q_INVOKABLE void open(const ImageToPixelInput &photo);
    /// Reads it with the help of its size, if that is given. What was read already is only paid for.
    Q_INVOKABLE void retry(QSize size = {});

    const ChartExtractProgress &progress() const { return m_progress; }
    const ChartExtractResult &result() const { return m_result; }
    bool isRead() const { return m_result.columns > 0; }
    ChartColorRows *colors() { return &m_colors; }
    int lowConfidence() const;
    QVariantList palette() const;
    Q_INVOKABLE void replaceColor(const QString &oldCode, const QString &newCode);

    /// The pattern, which is from then on with whoever asked.
    Q_INVOKABLE PatternDocument handOver(const QString &name);

signals:
    void progressed();
    void changed();

private:
    [[nodiscard]] QCoro::Task<> readAndPay(QSize size);
    [[nodiscard]] QCoro::Task<> checkBalance();

    ImageToPixelInput m_photo;
    ChartExtractProgress m_progress;
    ChartExtractResult m_result;
    ChartColorRows m_colors{this};
    const QString m_reference = QUuid::createUuid().toString(QUuid::WithoutBraces);
    bool m_isHandedOver = false;
};
