import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// The earlier versions of an artwork, each of which can be made the present one again.
Page {
    id: page

    property alias artworkId: history.artworkId

    function askFor(versionNo: int) {
        Layers.confirm({
            title: Texts.translate("versionRollbackConfirmTitle"),
            message: Texts.translate("versionRollbackConfirmMsg", {no: versionNo}),
            confirmLabel: Texts.translate("versionRollback")
        }, () => history.rollBack(versionNo))
    }

    title: Texts.translate("versionHistoryTitle")
    subtitle: Texts.translate("versionHistorySubtitle")

    VersionHistory { id: history }
    ListPane {
        gap: 0 // one line leads through all rows
        list: history.versions
        delegate: VersionRow {
            isLast: index === history.versions.rowCount() - 1
            isBusy: history.rollingBack.running
            onRollbackWanted: page.askFor(modelData.versionNo)
        }
        emptyView: EmptyStateView {
            icon: "history"
            title: Texts.translate("versionHistoryEmpty")
        }
    }
}
