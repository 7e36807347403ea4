import QtQuick
import Tessellane.Components
import Tessellane.Sync

// The works that were deleted from the cloud, and can be brought back for some time.
DecoratedPage {
    title: Texts.translate("syncTrashTitle")
    subtitle: Texts.translate("syncTrashPageSubtitleVip", {days: bin.retentionDays})

    CloudTrash { id: bin }

    ListPane {
        list: bin.items
        header: Item {
            implicitHeight: head.height + 12

            TrashHeader {
                id: head
                days: bin.retentionDays
                total: bin.total
            }
        }
        delegate: TrashCard {
            trash: bin
        }
        emptyView: PictureMessage {
            picture: "projects_header_cat"
            pictureSize: 168
            title: Texts.translate("syncTrashEmpty")
            message: Texts.translate("syncTrashEmptyHint")
        }
    }
}
