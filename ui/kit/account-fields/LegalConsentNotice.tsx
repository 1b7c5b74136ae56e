/*
 * Says that taking the named action means agreeing to two legal texts, and links to both.
 */
import { legalAddress } from './legal-address'

/** Stands under the button that it speaks of. */
export function LegalConsentNotice({ action }: { readonly action: string }) {
  return (
    <p data-slot="legal-consent" className="text-center text-caption text-muted-foreground">
      {action}即表示同意
      <LegalLink page="terms">《用户协议》</LegalLink>与<LegalLink page="privacy">《隐私政策》</LegalLink>
    </p>
  )
}

/**
 * The page name becomes the last part of the address. It opens in a new tab, so a half-filled form
 * stays as it is.
 */
function LegalLink({ page, children }: { readonly page: string; readonly children: string }) {
  return (
    <a
      href={`${legalAddress}/${page}`}
      target="_blank"
      rel="noreferrer"
      className="rounded-xs underline-offset-3 outline-none hover:text-foreground hover:underline focus-visible:ring-3 focus-visible:ring-(--focus-ring)"
    >
      {children}
    </a>
  )
}
