import QtQuick
import Tessellane.Components
import Tessellane.Shell

LoadFailedPage {
    title: Texts.translate("commonLoadFailed")
    onBack: Router.goHome()
}
