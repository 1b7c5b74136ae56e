import '@/ui/kit/theme/theme.css'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { FirstPage } from './FirstPage'

const root = document.getElementById('root')
if (root) {
  createRoot(root).render(
    <StrictMode>
      <FirstPage />
    </StrictMode>,
  )
}
